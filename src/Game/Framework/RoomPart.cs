namespace Latchlight;

public enum RoomType
{
    /// <summary>A close-up in a frame.</summary>
    Small,
    /// <summary>A view as big as the room.</summary>
    Big,
}

/// <summary>One view of a level: a room, a close-up or the window of an item. Its fields get the groups of the same name in the drawing.</summary>
/// <remarks>Levels use the protected members: rows and effects are in RoomPart.Rows.cs and RoomPart.Effects.cs,
/// mini-games in RoomPart.Puzzles.cs, and solved close-ups in RoomPart.Solved.cs.
/// Four classes each do one task: <see cref="RowRunner"/>, <see cref="Walkthrough"/>, <see cref="HintTargets"/> and <see cref="StrayPresses"/>.</remarks>
public abstract partial class RoomPart : ILife
{
    const string OtherRoom = "room";

    protected RoomPart()
    {
        string[] name = GetType().Name.ToLowerInvariant().Split('_');
        IsToolWin = name.Length > 2 && name[2].StartsWith("tool");
        bool isInOtherRoom = name.Length > 2 && name[2].StartsWith(OtherRoom);
        (Walk, Hints, Strays, Runner) = (new(this), new(this), new(this), new(this));
        id = string.Join('_', name.Skip(IsToolWin || isInOtherRoom ? 2 : 1))[(isInOtherRoom ? OtherRoom.Length : 0)..];
    }

    /// <summary>Elmaq_03_1_0 is the view "03_1_0", opened by the button Goto0 of "03_1"; Elmaq_07_tool_0 is "tool_0".
    /// Elmaq_52_Room53 is another room of level 52, "53", and Elmaq_52_Room53_1 is its close-up "53_1".</summary>
    public string id { get; }

    public Panel Panel { get; private set; } = null!;

    /// <summary>The steps of the walkthrough that happen here. The steps that rows write with <c>Step(…)</c> are in <see cref="SavedSteps"/>.</summary>
    public List<RoomStep> WalkthroughSteps { get; } = [];

    public bool Exists => Panel.Exists;
    public override string ToString() => GetType().Name;

    /// <summary>Sets up the rows of the view.</summary>
    protected abstract void Init();

    /// <summary>Called when the view comes to the top.</summary>
    protected internal virtual void OnShow()
    {
        TurnIn();
        shown.ForEach(Run);
        Runner.LookAround();
        BeginGames();
        games.ForEach(game => game.Judge());
        locks.ForEach(shut => shut.Shown()); // after the clues that the view itself gives
    }

    /// <summary>Called when the view has opened and reached its full size.</summary>
    protected internal virtual void OnEndShow() => grown.ForEach(Run);

    /// <summary>Sets how many actions of a step of the walkthrough are done, even if that is fewer than before. Hints go on from there.</summary>
    protected void HintAt(int step, int actions)
    {
        if (WalkthroughSteps[step].TipIndex != actions) Walk.Finish(step, actions);
    }

    /// <summary>True if all these clues are in the notebook.</summary>
    protected static bool CheckGameInfo(params string[] infos) => infos.All(info => GameInfo.instance.checkGameInfo(info, false));

    protected static Sound PlayNewSound(string name, bool isLoop = false) => AudioManager.instance.PlayNewSound(name, isLoop);

    /// <summary>Blocks input until the returned object is disposed of or the view is gone.</summary>
    /// <param name="hurry">Called when the player wants to go on. It should end the movement at once.</param>
    /// <param name="keepsFinger">True if the finger doesn't lose what it holds, because it may pull on.</param>
    protected internal IDisposable Hold(Action? hurry = null, bool keepsFinger = false) => GameManager.instance!.Hold(this, hurry, keepsFinger);
}
