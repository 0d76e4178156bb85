using System.Numerics;

namespace Latchlight;

/// <summary>Short messages that slide in at the upper edge: something can't be done here, a star was found, thanks for a rating.</summary>
public sealed class ShowTextInfo
{
    const string PlayGame = "ShowTextInfo/PlayGame", CanotDo = "ShowTextInfo/CanotDo", TooEarly = "ShowTextInfo/TooEarly",
        NoNeed = "ShowTextInfo/NoNeed", ClueFirst = "ShowTextInfo/ClueFirst", chengjiu = "hidelev/getStar",
        FirstRating = "Rate/Thanks", LaterRating = "Rate/Again";
    const double SlideSeconds = 1, RestSeconds = .5, ReadSeconds = 2;
    static readonly Vector2 hidden = new(0, -104), besideNoBar = new(52, 0);

    readonly Panel toast;
    [FromDrawing] readonly SceneObject star = null!, lamp = null!;
    bool isMove, stays;

    public ShowTextInfo(Scene scene)
    {
        toast = scene.Add(Interface.Panel("toast", Layers.Toast, this, ("text", "")));
        toast.IsGhost = true;
        if (scene is not GameManager) toast.Position += besideNoBar;
        (toast.Offset, toast.Visible) = (hidden, false);
    }

    public static ShowTextInfo instance => GameManager.instance!.Toast;

    /// <summary>The key of the latest message.</summary>
    public string Said { get; private set; } = "";

    /// <summary>How often the player has read that something doesn't work, or not yet.</summary>
    public int Refusals { get; private set; }

    /// <summary>True while the message says that the player needs the clue first.</summary>
    public bool AsksForClue => isMove && Said == ClueFirst;

    /// <summary>The position of the star icon now.</summary>
    public Vector2 StarPlace => star.OnScreen;

    public void showPlayGame() => show(PlayGame);

    public void showCanotDo() => TurnDown(CanotDo);

    /// <summary>For a player who tried the right thing, close to the right place.</summary>
    public void ShowTooEarly() => TurnDown(TooEarly);

    public void ShowCantGo() => show(NoNeed);

    /// <summary>For a lock that shows its answer before the player has seen the clue.
    /// The message stays until the player does something else. Otherwise somebody who looks at the lock could miss it.</summary>
    public void ShowClueFirst()
    {
        show(ClueFirst, stays: true);
        Finger.instance.Pressed -= Release;
        Finger.instance.Pressed += Release;
    }

    /// <summary>The star itself is still flying. Its icon appears when it arrives.</summary>
    public void ShowGetStar() => show(chengjiu, " " + StarData.Count);

    /// <param name="isFirst">Whether the player got hints for it.</param>
    public void ShowRated(bool isFirst)
    {
        show(isFirst ? FirstRating : LaterRating);
        lamp.Visible = isFirst;
    }

    /// <summary>Shows the star icon, unless another message has replaced this one.</summary>
    public void LightStar()
    {
        if (isMove && Said == chengjiu) star.Visible = true;
    }

    void TurnDown(string key)
    {
        Refusals++;
        show(key);
        Inventory.instance.ShowTried();
    }

    void Release(Vector2 place) => Release();

    /// <summary>The player has pressed something or left the view. A message that stayed until then now leaves as others do.</summary>
    public void Release()
    {
        Finger.instance.Pressed -= Release;
        if (!stays || !toast.Exists) return;
        stays = false;
        Arrive(ReadSeconds);
    }

    // If another message is still moving, the new one replaces it and stays for its full time.
    void show(string key, string more = "", bool stays = false)
    {
        this.stays = stays;
        star.Visible = lamp.Visible = false;
        Said = key;
        toast.Set("text", QVLocalization.instance.Phrase(key) + more);
        (isMove, toast.Visible) = (true, true);
        Arrive(RestSeconds);
    }

    // The message comes quickly and leaves late, so that the player can read it most of the way.
    void Arrive(double rest)
    {
        toast.StopTweens();
        Slide(Vector2.Zero).Ease(Ease.OutQuart).Then(() =>
        {
            if (!stays) Slide(hidden).Ease(Ease.InQuart).Delay(rest).Then(() => isMove = toast.Visible = false);
        });
    }

    Tween Slide(Vector2 to) => Tween.Start(toast, SlideSeconds, () =>
    {
        var from = toast.Offset;
        return t => toast.Offset = Vector2.Lerp(from, to, t);
    });
}
