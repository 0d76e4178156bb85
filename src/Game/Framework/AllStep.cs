namespace Latchlight;

/// <summary>The walkthrough of every level: the steps in the order in which they are meant to be done, one row each. It lies in the level's folder, Steps.cs.</summary>
/// <remarks>Rows keep their places. Saved games know a step by its place in the list, and a view knows its steps by their order there.</remarks>
public static class AllStep
{
    /// <summary>The walkthrough of a level by the name of its scene, such as "Elmaq_01".</summary>
    public static List<RoomStep> Of(string scene) =>
        LevelFolder.ClassOf($"{scene}_Steps")?.GetProperty("All")?.GetValue(null) as List<RoomStep> ?? throw LevelFolder.MistakeIn(scene, "Steps.cs", $"the level has no walkthrough. Write the class {scene}_Steps with its list All.");

    /// <summary>Begins a level's walkthrough afresh.</summary>
    public static void resetRoomStep(List<RoomStep> curStep)
    {
        foreach (var step in curStep) step.TipIndex = 0;
    }

    public static RoomStep Step(string roomId, params TipAction[] actions) => Step(roomId, "", actions);
    public static RoomStep Step(string roomId, string stepName, params TipAction[] actions) => new() { roomId = roomId, stepName = stepName, actions = [.. actions] };

    /// <param name="target">Null where the view finishes the step itself as soon as it is shown.</param>
    public static TipAction Click(string? target) => new() { type = TipAction.Type.Click, clickTarget = target };

    public static TipAction Use(string? target, int item) => new() { type = TipAction.Type.UseItem, toolTarget = target, toolId = item };
    public static TipAction Clue(string key) => new() { type = TipAction.Type.GameInfo, gameInfo = key };

    /// <summary>Calls a method of the view.</summary>
    public static TipAction Call(string method, int argument) => new() { type = TipAction.Type.UsageMethod, roomMethod = method, parameter = [argument] };

    /// <summary>A mini-game.</summary>
    public static TipAction Pass => new() { type = TipAction.Type.PassGame };

    /// <summary>The player only has to come here.</summary>
    public static TipAction Visit => new() { type = TipAction.Type.Empty };
}
