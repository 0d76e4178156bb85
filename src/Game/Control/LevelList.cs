namespace Latchlight;

/// <summary>One level of a chapter.</summary>
/// <param name="name">The name of its scene, which its saves contain, too: "Elmaq_01".</param>
/// <param name="steps">Creates the level's walkthrough.</param>
public sealed class LevelData(string name, Func<List<RoomStep>> steps)
{
    public string LevelName => name;

    /// <summary>True if the player reaches the level by playing on. Elmaq_27 has always been left out. It keeps its place in the list, because saved games refer to levels by their position.</summary>
    public bool IsOnRoad => name != "Elmaq_27";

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

/// <summary>The chapters and their levels in the order of play.</summary>
public static class LevelList
{
    /// <summary>The levels of each chapter. Saved games refer to a level by its position in this list.</summary>
    public static readonly IReadOnlyList<IReadOnlyList<LevelData>> AllLevels =
    [
        Chapter("Elmaq",
            "01 04 02 03 05 07 06 08 10 09",
            "26 32 11 13 16 15 14 20 19 18",
            "35 34 33 28 31 21 22 25 29 52",
            "27 54 39 23 17 30 36 37 53 40",
            "24 44 42 41 46 47 38 49 45 50",
            "51 12 48 43"),
        Chapter("Dovra",
            "01 02 33 04 15 29 13 26 19 12",
            "11 16 07 06 18 28 17 08 32 30",
            "22 35 34 23 03 31 09 21 25 46",
            "14 37 20 44 24 42 27 49 45 40",
            "41 05 43 38 36 10 47 48 39 50",
            "52 53 51 54"),
        Chapter("Cedrin",
            "1 02 03 04 05 9 11 08 10 13",
            "32 7 06 14 22 28 31 33 34 42",
            "17 23 37 36 53 35 39 24 26 50",
            "27 15 18 30 16 19 41 45 43 44",
            "40 21 20 38 46 47 54 12 49 48",
            "51 52 25 29"),
        Chapter("Birsk",
            "2 3 17 05 06 13 09 16 26 12",
            "32 22 11 23 15 39 21 14 31 19",
            "36 25 33 07 10 38 35 27 24 20",
            "44 28 8 46 37 42 45 47 34 49",
            "50 30"),
        Chapter("Ambrel",
            "9 35 40 39 37 16 12 14 48 21",
            "17 1 22 13 19 23 33 38 10 15",
            "49 4 27 5 6 3 32 42 11 41",
            "34 36 18 20 24 25 2 31 47 26",
            "8 28 43 44 45 46 29 30 50"),
    ];

    /// <summary>The chapters, in the order of <see cref="AllLevels"/>. A chapter's record is saved under its name.</summary>
    public static readonly IReadOnlyList<string> AllRoomName = ["Elmaq", "Dovra", "Cedrin", "Birsk", "Ambrel"];

    /// <summary>The server's names for the chapters.</summary>
    public static readonly IReadOnlyList<string> JsonLevChap = ["01_", "02_", "03_", "04_", "05_"];

    /// <summary>Hidden levels: they have a walkthrough, but no place in the order of play. Each can only be opened by its name.</summary>
    public static IReadOnlyList<LevelData> Hidden => hidden.Value;

    static readonly Lazy<IReadOnlyList<LevelData>> hidden = new(() =>
        [.. from scene in LevelFolder.All.Except(AllLevels.SelectMany(chapter => chapter).Select(level => level.LevelName)) select new LevelData(scene, () => AllStep.Of(scene))]);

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

    // The numbers are written as in the names of the scenes, with or without a leading zero.
    static IReadOnlyList<LevelData> Chapter(string name, params string[] tens) =>
        [.. from number in string.Join(' ', tens).Split(' ') let scene = $"{name}_{number}" select new LevelData(scene, () => AllStep.Of(scene))];
}
