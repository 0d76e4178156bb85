namespace Latchlight;

public enum RoomType
{
    /// <summary>A pop-up in the window frame.</summary>
    Small,
    /// <summary>A full view.</summary>
    Big,
}

/// <summary>One view of a level: a room, a close-up, the window of an item. Its fields get the groups of the drawing that are called the same.</summary>
/// <remarks>A level is written with the words in RoomPart.Rows.cs, RoomPart.Puzzles.cs and RoomPart.Effects.cs. What is internal is not for its author.</remarks>
public abstract partial class RoomPart : ILife
{
    const string OtherRoom = "room";

    protected RoomPart()
    {
        string[] name = GetType().Name.ToLowerInvariant().Split('_');
        IsToolWin = name.Length > 2 && name[2].StartsWith("tool");
        bool isInOtherRoom = name.Length > 2 && name[2].StartsWith(OtherRoom);
        (Walk, Hints) = (new(this), new(this));
        id = string.Join('_', name.Skip(IsToolWin || isInOtherRoom ? 2 : 1))[(isInOtherRoom ? OtherRoom.Length : 0)..];
    }

    /// <summary>Elmaq_03_1_0 is the view "03_1_0", opened by the button Goto0 of "03_1"; Elmaq_07_tool_0 is "tool_0".
    /// Elmaq_52_Room53 is another room of the level 52: "53", and Elmaq_52_Room53_1 its close-up "53_1".</summary>
    public string id { get; }

    public Panel Panel { get; private set; } = null!;

    /// <summary>The steps of the walkthrough that happen here.</summary>
    public List<RoomStep> Steps { get; } = [];

    public bool Exists => Panel.Exists;
    public override string ToString() => GetType().Name;

    /// <summary>Says what the view does.</summary>
    protected abstract void Init();

    /// <summary>The view came to the top.</summary>
    protected internal virtual void OnShow()
    {
        TurnIn();
        shown.ForEach(Run);
        LookAround();
        BeginGames();
        games.ForEach(hosted => hosted.Game.Judge());
        locks.ForEach(shut => shut.Shown()); // after the clue that the view itself may give
    }

    /// <summary>The view was opened and has grown to its full size.</summary>
    protected internal virtual void OnEndShow() => grown.ForEach(Run);

    /// <summary>Hints go on from here: this many actions of a step of the walkthrough count as done, even if they are fewer than before.</summary>
    protected void HintAt(int step, int actions)
    {
        if (Steps[step].TipIndex != actions) Walk.Finish(step, actions);
    }

    /// <summary>The clues are in the notebook.</summary>
    protected static bool CheckGameInfo(params string[] infos) => infos.All(info => GameInfo.instance.checkGameInfo(info, false));

    protected static Latchlight.Sound PlayNewSound(string name, bool isLoop = false) => AudioManager.instance.PlayNewSound(name, isLoop);

    /// <summary>Input waits until the end of what this returns, or of the view.</summary>
    /// <param name="hurry">Called when the player wants to go on: ends at once what is only seen to move.</param>
    protected internal IDisposable Hold(Action? hurry = null) => GameManager.instance!.Hold(this, hurry);
}
