namespace Latchlight;

/// <summary>The walkthrough of every level: its steps in their intended order. Each level has its own, in Steps.cs.</summary>
/// <remarks>Never move or remove a step. Saved games find a step by its place in the list, and views find their own steps by their order.</remarks>
public static class AllStep
{
    /// <summary>The walkthrough of a level, by its scene name, such as "Elmaq_01".</summary>
    public static List<RoomStep> Of(string scene) =>
        LevelFolder.ClassOf($"{scene}_Steps")?.GetProperty("All")?.GetValue(null) as List<RoomStep>
        ?? throw LevelFolder.MistakeIn(scene, "Steps.cs", $"the level has no walkthrough. Write the class {scene}_Steps with its list All.");

    /// <summary>Resets the progress of a walkthrough.</summary>
    public static void resetRoomStep(List<RoomStep> curStep)
    {
        foreach (var step in curStep) step.TipIndex = 0;
    }

    public static RoomStep Step(string roomId, params TipAction[] actions) => Step(roomId, "", actions);
    public static RoomStep Step(string roomId, string stepName, params TipAction[] actions) =>
        new() { roomId = roomId, stepName = stepName, actions = [.. actions] };

    /// <param name="target">Null if the view finishes the step as soon as it is shown.</param>
    public static TipAction Click(string? target) => new() { type = TipAction.Type.Click, clickTarget = target };

    public static TipAction Use(string? target, int item) => new() { type = TipAction.Type.UseItem, toolTarget = target, toolId = item };
    public static TipAction Clue(string key) => new() { type = TipAction.Type.GameInfo, gameInfo = key };

    /// <summary>A method of the view shows the hint.</summary>
    public static TipAction Call(string method, int argument) => new() { type = TipAction.Type.UsageMethod, roomMethod = method, parameter = [argument] };

    /// <summary>The player wins the view's mini-game.</summary>
    public static TipAction Pass => new() { type = TipAction.Type.PassGame };

    /// <summary>The player only needs to open the view.</summary>
    public static TipAction Visit => new() { type = TipAction.Type.Empty };
}
