/// <summary>Apples roll along branches, and none passes another. It is won when each lies in its own basket.</summary>
sealed class Elmaq_32_MoveAppleGame : PuzzleGame<Numbers, (int Apple, int Point)>
{
    // The points on each branch. 0 is the foot of the tree: what is pulled down there comes back to 1.
    static readonly int[][] checkPointOfLineValue = [[0, 1, 8, 9], [3, 4], [2, 5], [6, 7], [10, 11], [12, 13], [14, 15], [3, 2, 1], [6, 5], [9, 10], [8, 12], [13, 14]];

    readonly ClickButton[] btns;
    readonly Rails rails;

    /// <param name="points">Where apples can rest, the foot of the tree first. They shine while an apple can go there.</param>
    /// <param name="sizes">How far it is from the middle of each apple to its rim.</param>
    /// <param name="way">The moves that solve it: an apple and its point, one after the other.</param>
    public Elmaq_32_MoveAppleGame(RoomPart part, ClickButton[] btns, SceneObject[] points, ClickButton board, ClickButton reset, int[] sizes, int[] start, int[] homes, int[] way)
        : base(part, new Sites(checkPointOfLineValue, start, homes, stops: [.. Enumerable.Range(1, points.Length - 1)]))
    {
        this.btns = btns;
        (ResetButton, Solution) = (reset, [.. way.Chunk(2).Select(move => (move[0], move[1]))]);
        rails = new(btns, [.. points.Select(point => point.Position)], [.. sizes.Select(size => (float)size)], (Sites)Rules, () => Now, () => IsOpen, (apple, point) => Act((apple, point)), board, points);
        board.clickSnd = "none"; // the apple is heard when it lies
        Wire();
    }

    protected override Gesture GestureOf((int Apple, int Point) move) => new(btns[move.Apple], [rails.PlaceOnScreen(move.Apple, move.Point)]);

    protected override void Sound((int Apple, int Point) move) { } // heard when it lies

    protected override void Draw(Numbers state) => rails.Draw(state);

    protected override void Show(Numbers before, (int Apple, int Point) move, Numbers after, Action end) => rails.Roll(before, move.Apple, move.Point, () =>
    {
        AudioManager.Main.PlayNewSound("wood.tap", false, null);
        end();
    });

    protected override void DrawSolved()
    {
        base.DrawSolved();
        foreach (var (i, apple) in btns.Index()) apple.Hop(i);
    }
}
