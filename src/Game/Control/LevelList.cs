namespace Latchlight;

/// <summary>One level of a chapter.</summary>
/// <param name="name">The name of its scene, which its saves contain, too: "Elmaq_01".</param>
/// <param name="steps">Creates the level's walkthrough.</param>
public sealed class LevelData(string name, Func<List<RoomStep>> steps)
{
    public string LevelName => name;

    /// <summary>True if the player reaches the level by playing on.</summary>
    public bool IsOnRoad { get; init; } = true;

    /// <summary>True if a free hint is hidden there.</summary>
    public bool HasFreeHint { get; init; }

    /// <summary>The walkthrough, numbered for the reports. Each call returns a new one, because a running game changes its own.</summary>
    public List<RoomStep> LevelSteps => Numbered(steps());

    /// <summary>The level's item table, from the level's folder.</summary>
    public ToolItem[] ToolArr => LevelFolder.Find(name)?.Items ?? [];

    static List<RoomStep> Numbered(List<RoomStep> steps)
    {
        foreach (var (index, step) in steps.Index())
        {
            step.stepIndex = index;
            foreach (var (place, action) in step.actions.Index()) (action.tipStepArrayIndex, action.tipIndex, action.tipRoomName) = (index, place, step.roomId);
        }
        return steps;
    }
}

/// <summary>The levels of all chapters. The chapters themselves are described in <see cref="Chapter.All"/>.</summary>
public static class LevelList
{
    /// <summary>The levels of each chapter in the order of play. Saved games refer to a level by its position in this list.</summary>
    public static readonly IReadOnlyList<IReadOnlyList<LevelData>> AllLevels = [.. Chapter.All.Select(LevelsOf)];

    /// <summary>The chapters' names. A chapter's record is saved under its name.</summary>
    public static readonly IReadOnlyList<string> AllRoomName = [.. Chapter.All.Select(chapter => chapter.Name)];

    /// <summary>The server's names for the chapters.</summary>
    public static readonly IReadOnlyList<string> JsonLevChap = [.. Chapter.All.Select(chapter => chapter.ServerName)];

    /// <summary>Hidden levels: they have a walkthrough, but no place in the order of play. Each can only be opened by its name.</summary>
    public static IReadOnlyList<LevelData> Hidden => hidden.Value;

    static readonly Lazy<IReadOnlyList<LevelData>> hidden = new(() =>
        [.. from scene in LevelFolder.All.Except(AllLevels.SelectMany(chapter => chapter).Select(level => level.LevelName))
            select new LevelData(scene, () => AllStep.Of(scene))]);

    /// <summary>The position of a chapter's last level.</summary>
    public static int LastOf(string chapter) => AllLevels[AllRoomName.ToList().IndexOf(chapter)].Count - 1;

    /// <summary>The position of the next level in the order of play. After the last level, this is the length of the list.</summary>
    public static int Next(IReadOnlyList<LevelData> levels, int current)
    {
        int next = current + 1;
        while (next < levels.Count && !levels[next].IsOnRoad) next++;
        return next;
    }

    /// <summary>The number that players see. It has no gap where a level is left out.</summary>
    public static int NumberOf(IReadOnlyList<LevelData> levels, int index) => levels.Take(index).Count(level => level.IsOnRoad) + 1;

    static IReadOnlyList<LevelData> LevelsOf(Chapter chapter) =>
        [.. from number in string.Join(' ', chapter.OrderOfPlay).Split(' ')
            let scene = $"{chapter.Name}_{number}"
            select new LevelData(scene, () => AllStep.Of(scene)) { IsOnRoad = number != chapter.LeftOut, HasFreeHint = number == chapter.FreeHintIn }];
}
