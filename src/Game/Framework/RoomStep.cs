namespace Latchlight;

/// <summary>One step of a level's walkthrough: what the player does in one view.</summary>
public sealed class RoomStep
{
    /// <summary>The view in which it happens, such as "01_1" or "tool_0".</summary>
    public string roomId = "";

    /// <summary>The step's place in the level's list, from 0.</summary>
    public int stepIndex;

    /// <summary>What the reports call it. Only the steps of Elmaq have names.</summary>
    public string stepName = "";

    public List<TipAction> actions = [];

    /// <summary>How many actions are done: the next hint shows the one at this place.</summary>
    public int TipIndex;

    /// <summary>The same as <see cref="stepIndex"/>, set when the level begins: saved games know the step by it.</summary>
    public int AllStepIndex;

    public bool HasFinish
    {
        get => TipIndex >= actions.Count;
        set
        {
            if (value) TipIndex = actions.Count; // a step is taken back by its TipIndex alone
        }
    }
}

/// <summary>One press, use or look within a step, and what a hint for it shows.</summary>
/// <remarks>A hint is paid for once. The object itself is remembered for that, so no two steps share one.</remarks>
public sealed class TipAction
{
    public enum Type
    {
        /// <summary>Nothing to show: the view notices by itself that the player is there.</summary>
        Empty,
        Click,
        UseItem,
        /// <summary>A clue to be read.</summary>
        GameInfo,
        /// <summary>A mini-game, which can be skipped.</summary>
        PassGame,
        /// <summary>The view shows the hint itself, by a method of its own.</summary>
        UsageMethod,
    }

    public Type type;

    /// <summary>The thing in the bar, not the row of the item table.</summary>
    public int toolId;

    public string? gameInfo;

    /// <summary>What is pressed. Null: nothing, it is enough to come here.</summary>
    public string? clickTarget = "GetMc";

    /// <summary>What the item is used on.</summary>
    public string? toolTarget = "OpenBtn";

    public string roomMethod = "";
    public object[] parameter = [];

    // For the reports: its place in its step, that step's place in the level, and the view.
    public int tipIndex, tipStepArrayIndex;
    public string? tipRoomName;
}
