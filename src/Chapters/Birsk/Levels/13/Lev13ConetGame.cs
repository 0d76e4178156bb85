using Engine;

/// <summary>A frog hops over nine leaves, three in a row, along the way that the finger draws. He may come to a leaf again, but never takes the same hop twice, nor jumps over a leaf.</summary>
/// <param name="hops">The leaves on his way, which counts from either end.</param>
sealed class Lev13ConetGame(RoomPart part, ClickButton[] leaves, SceneObject[] lit, SceneObject[] wrong, Line way, int[] hops)
    : PatternLock(part, leaves, lit, wrong, way, hops, clue: "Birsk_13_GameInfo0", "frog.hops")
{
    protected override bool CanJoin(int last, int leaf)
    {
        int columns = Math.Abs(last % 3 - leaf % 3), rows = Math.Abs(last / 3 - leaf / 3);
        return (Math.Max(columns, rows) == 1 || columns * rows == 2) && !Stroke.Zip(Stroke.Skip(1)).Any(hop => hop == (last, leaf) || hop == (leaf, last));
    }
}
