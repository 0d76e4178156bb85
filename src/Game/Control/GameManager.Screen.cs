using System.Numerics;

namespace Latchlight;

// Everything around the level: the bar, the buttons, the lamp with its counter, short messages.
public sealed partial class GameManager
{
    const double hintNumAnTime = .5, StarSeconds = 1;
    const float Swollen = 1.25f;

    [FromDrawing] readonly InterfaceButton options = null!, shop = null!, hint = null!;
    Panel bar = null!, count = null!, buttons = null!;

    public Inventory Bar { get; private set; } = null!;

    /// <summary>The position to which newly gained hints fly.</summary>
    public Vector2 LampPlace => hint.Middle;

    void BuildScreen()
    {
        bar = Add(Interface.Panel("bar", Layers.Bar, null, ("tens", 0), ("ones", 0)));
        buttons = Add(Interface.Panel("buttons", Layers.Buttons, this));
        buttons.TakesPresses = () => allCanClick;
        shoptoAd = new ShopToAdMc(shop);
        Finger.instance.Hurry = Hurry;
        count = Add(Interface.Panel("count", Layers.Buttons, null, ("hundreds", 0), ("tens", 0), ("ones", 0)));
        pointer = Add(Interface.Panel("pointer", Layers.Pointer));
        pointer.IsGhost = true;
        pointer.Visible = false;

        Bar = new Inventory(this);
        clues = new ClueViewer(this);
        toolInfoWin = new ToolInfoWin(this);
        passGame = new SkipDialog(this);

        hint.IsSilent = shop.IsSilent = options.IsSilent = true;
        hint.onDown += onHint;
        shop.onDown += OnShoopingClick;
        options.onDown += onMainMenuClick;
    }

    /// <summary>Shows the level's number, as players know it.</summary>
    void ShowLevelNumber(int number)
    {
        bar.Set("tens", number / 10);
        bar.Set("ones", number % 10);
    }

    /// <summary>Updates the hint counter, which swells and settles again.</summary>
    public void updateTipNum()
    {
        count.StopTweens();
        Tween.Start(count, hintNumAnTime, () => t => count.Zoom = 1 + (Swollen - 1) * t).Then(() =>
        {
            int hints = QVData.instance.TipNum;
            count.Set("hundreds", hints / 100 % 10);
            count.Set("tens", hints / 10 % 10);
            count.Set("ones", hints % 10);
            Tween.Start(count, hintNumAnTime, () => t => count.Zoom = Swollen - (Swollen - 1) * t);
        });
    }

    /// <summary>Lets the star that the player has found fly to the message about it.</summary>
    public void GetHiddenStar(Vector2 place)
    {
        var star = Add(Interface.Panel("star", Layers.Toast + 1));
        star.IsGhost = true;
        star.Position = place - new Vector2(star.Seen.MidX, star.Seen.MidY);
        Toast.ShowGetStar();
        Tween.Start(star, StarSeconds, () => t => star.Offset = (Toast.StarPlace - place) * t).Then(() =>
        {
            Toast.LightStar();
            Screen.instance.Remove(star);
        });
    }

    /// <summary>Shows small rays where the player pressed something that only gives an answer.</summary>
    public void ShowHeard(Vector2 place)
    {
        var rays = Add(Interface.Panel("heard", Layers.Tip));
        rays.IsGhost = true;
        rays.Position = place - new Vector2(rays.Seen.MidX, rays.Seen.MidY);
        var clip = (Anim)rays.Find("rays")!;
        clip.Play();
        Clock.instance.After(rays, clip.Seconds, () => Screen.instance.Remove(rays));
    }

    /// <summary>In the room itself, Esc opens the options, even while a guide locks their button. The player must always be able to leave the game.</summary>
    protected override void GoBack()
    {
        if (saySome is { Next: not null } speech) speech.GoOn();
        else if (!allCanClick || Views.CurrentRoomPart is { IsRoom: false } || Views.IsLate(Clock.instance.Now)) Views.OnBackToPrev();
        else onMainMenuClick();
    }
}
