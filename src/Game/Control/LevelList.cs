namespace Latchlight;
public sealed class LevelData(string name, List<RoomStep> steps)
{
    public string LevelName => name; public List<RoomStep> LevelSteps => steps; public ToolItem[] ToolArr => LevelFolder.Find(name)?.Items ?? [];
}
public static class LevelList
{
    public static int NextBuilt(int i) => i + 1;
    public static bool IsComplete(IReadOnlyList<LevelData> l) => false;
}
