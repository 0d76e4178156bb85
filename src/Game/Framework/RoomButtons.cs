namespace Latchlight;

/// <summary>Opens a close-up: "Goto3" of the view 02 opens 02_3. "Goto3_0" in it is what is used one view nearer and can be pressed from here: it opens 02_3_0 at once.</summary>
public class GotoButton : ClickButton
{
    /// <summary>The number of the close-up, "3", or the numbers up to it, "3_0".</summary>
    public string roomId => Name["Goto".Length..];

    /// <summary>The way leads through another view.</summary>
    public bool IsShortCut => roomId.Contains('_');

    public void GotoPop()
    {
        if (RoomManager.instance.CurrentRoomPart?.Panel == Panel) RoomManager.instance.GoNearer(roomId); // else a quick second press, while the first one leads away
    }

    protected override void Down()
    {
        base.Down();
        GotoPop();
    }
}

/// <summary>Goes to another room of the level: "GotoRoom03" to 03. A clip in its group is the door: it plays before, and backwards when the player comes back through it.</summary>
public class GotoRoomButton : ClickButton
{
    public string RoomId => Name["GotoRoom".Length..];

    public Anim? Door => Children.OfType<Anim>().FirstOrDefault(clip => !clip.Loops);

    protected override void Down()
    {
        base.Down();
        RoomManager.instance.ChangeMainRoom(RoomId);
    }
}

/// <summary>The way out of the level.</summary>
public class NextButton : ClickButton
{
    protected override void Down()
    {
        base.Down();
        GameManager.instance?.NextLevel();
    }
}

/// <summary>The level's hidden star: a group with its picture. Once found it never comes back.</summary>
public class GetStarsButtonV2 : ClickButton
{
    /// <summary>Happens before the star is collected.</summary>
    public Action? call { get; set; }

    /// <summary>Takes over: the level asks or shows something first, and then calls what it was given.</summary>
    public Action<Action>? delayCall { get; set; }

    /// <summary>The star is still there to be found.</summary>
    public bool CanShow
    {
        get => Active;
        set => (Active, CanClick) = (value, value);
    }

    protected override void Start()
    {
        base.Start();
        CanShow = QVData.instance.GetLevelStarIsHave();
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

    /// <summary>By a press, or by what the player did elsewhere in its view.</summary>
    public void Collect()
    {
        if (!CanShow) return; // pressed twice while the level showed something
        QVData.instance.GetLevelHideStar(Middle);
        CanShow = false;
    }
}

/// <summary>A free hint that lies about: the group "freeHint", a little lamp. Whoever has it finds it nowhere again.</summary>
public class GetHintsButton : ClickButton
{
    protected override void Start()
    {
        base.Start();
        Active = QVData.instance.GetLevelHintsCanHave();
    }

    protected override void Down()
    {
        base.Down();
        QVData.instance.GetLevelHints(this);
        Active = false;
    }
}
