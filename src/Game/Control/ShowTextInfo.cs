using System.Numerics;

namespace Latchlight;

/// <summary>Short messages that slide in at the upper edge: play the game, this can't be done here, a star was found, thanks for a rating.</summary>
public sealed class ShowTextInfo
{
    const string PlayGame = "ShowTextInfo/PlayGame", CanotDo = "ShowTextInfo/CanotDo", TooEarly = "ShowTextInfo/TooEarly", NoNeed = "ShowTextInfo/NoNeed", ClueFirst = "ShowTextInfo/ClueFirst", chengjiu = "hidelev/getStar",
        FirstRating = "Rate/Thanks", LaterRating = "Rate/Again";
    const double SlideSeconds = 1, RestSeconds = .5, ReadSeconds = 2;
    static readonly Vector2 hidden = new(0, -104), besideNoBar = new(52, 0);

    readonly Panel toast;
    readonly SceneObject star = null!, lamp = null!;
    bool isMove;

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

    /// <summary>Where the star icon is seen now.</summary>
    public Vector2 StarPlace => star.OnScreen;

    public void showPlayGame() => show(PlayGame);

    public void showCanotDo() => TurnDown(CanotDo);

    /// <summary>The player tried the right thing, and near the right place.</summary>
    public void ShowTooEarly() => TurnDown(TooEarly);

    public void ShowCantGo() => show(NoNeed);

    /// <summary>A lock stands on its answer, but nothing has told it yet.</summary>
    public void ShowClueFirst() => show(ClueFirst, rest: ReadSeconds);

    /// <summary>The star itself still flies; its icon comes when it arrives.</summary>
    public void ShowGetStar() => show(chengjiu, " " + StarData.Count);

    /// <param name="isFirst">Hints came with it.</param>
    public void ShowRated(bool isFirst)
    {
        show(isFirst ? FirstRating : LaterRating);
        lamp.Active = isFirst;
    }

    /// <summary>Unless another message has taken its place by then.</summary>
    public void LightStar()
    {
        if (isMove && Said == chengjiu) star.Active = true;
    }

    void TurnDown(string key)
    {
        show(key);
        Inventory.instance.ShowTried();
    }

    // A message that comes while one is moving takes its place and is shown as long.
    void show(string key, string more = "", double rest = RestSeconds)
    {
        star.Active = lamp.Active = false;
        Said = key;
        toast.Set("text", QVLocalization.instance.Phrase(key) + more);
        toast.StopTweens();
        (isMove, toast.Visible) = (true, true);
        // The message comes at once and leaves late: most of the way it can be read.
        Slide(Vector2.Zero).Ease(Ease.OutQuart).Then(() => Slide(hidden).Ease(Ease.InQuart).Delay(rest).Then(() => isMove = toast.Visible = false));
    }

    Tween Slide(Vector2 to) => Tween.Start(toast, SlideSeconds, () =>
    {
        var from = toast.Offset;
        return t => toast.Offset = Vector2.Lerp(from, to, t);
    });
}
