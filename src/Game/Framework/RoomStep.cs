namespace Latchlight;

/// <summary>One step of a level's walkthrough: what the player does in one view.</summary>
public sealed class RoomStep
{
    /// <summary>The view where the step happens, such as "01_1" or "tool_0".</summary>
    public string roomId = "";

    /// <summary>The same view, once the level is loaded. Null if the level has no such view.</summary>
    public RoomPart? View { get; internal set; }

    /// <summary>The step's place in the level's list, from 0.</summary>
    public int stepIndex;

    /// <summary>The step's name in reports. Only the steps of Elmaq have one.</summary>
    public string stepName = "";

    public List<TipAction> actions = [];

    /// <summary>How many actions are done. The next hint shows the action at this place.</summary>
    public int TipIndex;

    /// <summary>The same as <see cref="stepIndex"/>, set when the level begins. Saved games know the step by this number.</summary>
    public int AllStepIndex;

    public bool HasFinish
    {
        get => TipIndex >= actions.Count;
        set
        {
            if (value) TipIndex = actions.Count; // to undo a step, set TipIndex instead
        }
    }
}

/// <summary>One press, use or look within a step, and what a hint shows for it.</summary>
/// <remarks>The player pays only once for the hint to an action.
/// The game remembers the <c>TipAction</c> that was paid for, so two steps must not share one.</remarks>
public sealed class TipAction
{
    public enum Type
    {
        /// <summary>Shows nothing. The view notices by itself that the player is there.</summary>
        Empty,
        Click,
        UseItem,
        /// <summary>The player reads a clue.</summary>
        GameInfo,
        /// <summary>The player wins a mini-game or skips it.</summary>
        PassGame,
        /// <summary>A method of the view shows the hint.</summary>
        UsageMethod,
    }

    public Type type;

    /// <summary>The item's id, not its row in the item table.</summary>
    public int toolId;

    public string? gameInfo;

    /// <summary>The button to press. Null if the player only needs to open the view.</summary>
    public string? clickTarget = "GetMc";

    /// <summary>The place to use the item on.</summary>
    public string? toolTarget = "OpenBtn";

    public string roomMethod = "";
    public object[] parameter = [];

    // For reports: the action's place in its step, the step's place in the level, and the view.
    public int tipIndex, tipStepArrayIndex;
    public string? tipRoomName;
}
