/// <summary>A frog hops over nine leaves, in three rows of three, along a line that the player draws.
/// He may come back to a leaf, but never repeats a hop and never jumps over a leaf.</summary>
/// <param name="hops">The leaves along one solution. Every other way with the same hops counts too, because the clue shows only the lines.</param>
sealed class Lev13ConetGame(RoomPart part, ClickButton[] leaves, SceneObject[] lit, SceneObject[] wrong, Line way, int[] hops)
    : PatternLock(part, leaves, lit, wrong, way, hops, clue: "Birsk_13_GameInfo0", "frog.hops")
{
    protected override bool IsRight => Hops(Stroke).ToHashSet().SetEquals(Hops(Answer));

    protected override bool CanJoin(int last, int leaf)
    {
        int columns = Math.Abs(last % 3 - leaf % 3), rows = Math.Abs(last / 3 - leaf / 3);
        return (Math.Max(columns, rows) == 1 || columns * rows == 2) && !Hops(Stroke).Contains(Hop(last, leaf));
    }

    static IEnumerable<(int, int)> Hops(IEnumerable<int> way) => way.Zip(way.Skip(1), Hop);

    static (int, int) Hop(int from, int to) => (Math.Min(from, to), Math.Max(from, to));
}
