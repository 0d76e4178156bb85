/// <summary>Apples that roll along branches and can't pass each other. The game is won when each apple lies in its own basket.</summary>
/// <param name="sizes">The distance from the middle of each apple to its rim.</param>
/// <param name="way">The moves of a solution: pairs of an apple and its next point.</param>
sealed class Elmaq_32_MoveAppleGame(RoomPart part, int[] sizes, int[] start, int[] homes, int[] way)
    : SlidingGame(part, new Sites(branches, start, homes, stops: [.. Enumerable.Range(1, 15)]))
{
    // The points on each branch. 0 is the foot of the tree: an apple dragged down there rolls back to 1.
    static readonly int[][] branches = [[0, 1, 8, 9], [3, 4], [2, 5], [6, 7], [10, 11], [12, 13], [14, 15], [3, 2, 1], [6, 5], [9, 10], [8, 12], [13, 14]];

    ClickButton[] btns; ClickButton board;
    SceneObject[] checkArrowPoint;      // the points of the branches

    protected override void Init()
    {
        Solution = [.. way.Chunk(2).Select(move => (move[0], move[1]))];
        Slide(btns, checkArrowPoint.Select(point => point.Position), sizes, "wood.tap", board);
    }

    protected override void DrawSolved()
    {
        base.DrawSolved();
        foreach (var (i, apple) in btns.Index()) apple.Hop(i);
    }
}
