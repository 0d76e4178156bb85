/// <summary>Apples roll along branches, and none passes another. It is won when each lies in its own basket.</summary>
/// <param name="sizes">How far it is from the middle of each apple to its rim.</param>
/// <param name="way">The moves that solve it: an apple and its point, one after the other.</param>
sealed class Elmaq_32_MoveAppleGame(RoomPart part, int[] sizes, int[] start, int[] homes, int[] way)
    : SlidingGame(part, new Sites(branches, start, homes, stops: [.. Enumerable.Range(1, 15)]))
{
    // The points on each branch. 0 is the foot of the tree: what is pulled down there comes back to 1.
    static readonly int[][] branches = [[0, 1, 8, 9], [3, 4], [2, 5], [6, 7], [10, 11], [12, 13], [14, 15], [3, 2, 1], [6, 5], [9, 10], [8, 12], [13, 14]];

    ClickButton[] btns; ClickButton board;
    SceneObject[] checkArrowPoint;      // where apples can rest; they shine while an apple can go there

    protected override void Init()
    {
        Solution = [.. way.Chunk(2).Select(move => (move[0], move[1]))];
        Slide(btns, checkArrowPoint.Select(point => point.Position), sizes, "wood.tap", board, checkArrowPoint);
    }

    protected override void DrawSolved()
    {
        base.DrawSolved();
        foreach (var (i, apple) in btns.Index()) apple.Hop(i);
    }
}
