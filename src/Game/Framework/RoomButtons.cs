using System.Numerics;

namespace Latchlight;

/// <summary>Opens a close-up: "Goto3" in view 02 opens 02_3. "Goto3_0" inside that group is a short cut: it opens 02_3_0 directly.</summary>
public class GotoButton : ClickButton
{
    /// <summary>The number of the close-up, such as "3". For a short cut, all numbers on the way, such as "3_0".</summary>
    public string roomId => Name["Goto".Length..];

    /// <summary>True if the button skips a view.</summary>
    public bool IsShortCut => roomId.Contains('_');

    /// <summary>The view that the button opens. Null if the level has no such view.</summary>
    public RoomPart? To { get; internal set; }

    /// <summary>A place beside the short cuts that the way contains. They would take the press.</summary>
    public override Vector2 OwnPlace
    {
        get
        {
            var cuts = Children.OfType<GotoButton>().Where(cut => cut.IsWithinReach).ToList();
            if (!IsOnCut(Panel.FromScreen(Middle))) return Middle;
            return Inside(place => Answers(place) && !IsOnCut(Vector2.Transform(place, ToView))) is { } free ? ToScreen(free) : Middle;

            bool IsOnCut(Vector2 place) => cuts.Exists(cut => cut.Covers(place));
        }
    }

    public void GotoPop() => RoomManager.instance.LookElsewhere(() =>
    {
        if (RoomManager.instance.CurrentRoomPart?.Panel != Panel) return; // a quick second press, while the first one is opening a view
        if (IsShortCut && To != null) RoomManager.instance.GoNearer(To);
        else RoomManager.instance.ShowPop(roomId, false);
    });

    protected override void Down()
    {
        base.Down();
        GotoPop();
    }
}

/// <summary>Leads to another room of the level: "GotoRoom03" leads to 03.</summary>
/// <remarks>A clip in its group is the door. It opens before the player leaves, and closes when they come back.</remarks>
public class GotoRoomButton : ClickButton
{
    public string RoomId => Name["GotoRoom".Length..];

    /// <summary>The room that the button leads to. Null if the level has no such room.</summary>
    public RoomPart? To { get; internal set; }

    public Anim? Door => Children.OfType<Anim>().FirstOrDefault(clip => !clip.Loops);

    protected override void Down()
    {
        base.Down();
        RoomManager.instance.LookElsewhere(() => RoomManager.instance.ChangeMainRoom(RoomId));
    }
}

/// <summary>The exit of the level.</summary>
public class NextButton : ClickButton
{
    public NextButton() => LeadsAway = true;

    protected override void Down()
    {
        base.Down();
        GameManager.instance?.NextLevel();
    }
}

/// <summary>The level's hidden star: a group with its picture. Once found, it never comes back.</summary>
public class GetStarsButtonV2 : ClickButton
{
    /// <summary>Called before the star is collected.</summary>
    public Action? call { get; set; }

    /// <summary>If set, the level decides when to collect the star. It gets the call that does so.</summary>
    public Action<Action>? delayCall { get; set; }

    /// <summary>True while the star can still be found.</summary>
    public bool CanShow
    {
        get => Visible;
        set => (Visible, CanClick) = (value, value);
    }

    protected override void Start()
    {
        base.Start();
        CanShow = QVData.instance.GetLevelStarIsHave();
        Item = this;
    }

    protected override void Down()
    {
        if (delayCall != null) delayCall(Collect);
        else
        {
            call?.Invoke();
            Collect();
        }
        base.Down();
    }

    /// <summary>Collects the star, after a press or after something the player did elsewhere in the view.</summary>
    public void Collect()
    {
        if (!CanShow) return; // pressed twice while the level was showing something
        QVData.instance.GetLevelHideStar(Middle);
        var copies = RoomManager.instance.Parts.SelectMany(part => part.Panel.Objects).OfType<GetStarsButtonV2>(); // several views may show it
        foreach (var star in copies) star.CanShow = false;
    }
}

/// <summary>A free hint that is hidden in a level: a little lamp, the group "freeHint". Once taken, it never comes back.</summary>
public class GetHintsButton : ClickButton
{
    protected override void Start()
    {
        base.Start();
        Visible = QVData.instance.GetLevelHintsCanHave();
    }

    protected override void Down()
    {
        base.Down();
        QVData.instance.GetLevelHints(this);
        Visible = false;
    }
}
