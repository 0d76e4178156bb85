/// <summary>Two ponds, and a duckling on each. Both swim wherever an arrow sends them, as far as their own pond lets them, and must sit in their nests at the same time.</summary>
/// <param name="ponds">For each cell, from the upper left: 0 water, 1 reeds, 2 a drain, 3 a nest, 4 the bank between the ponds.</param>
sealed class WoodBoxMoveGame_28(RoomPart part, int[] ponds) : WalkingGame(part, new WalkingFigures(Board(ponds, [7, 63]), Board(ponds, NestsIn(ponds))))
{
    const int Columns = 8, Nest = 3;
    const string Signs = ".#!.#";

    SceneObject[] moveObj; ClickButtonLight[] dirClickBtn;

    protected override void Init()
    {
        HasWinSound = false;        // the box is heard to open
        SecondsPerCell = .5;        // they swim
        Walk(moveObj, "kdb_28_annniu", dirClickBtn);
    }

    /// <summary>The ducklings are not there before they were put into their hollows.</summary>
    protected override void Look(Numbers state)
    {
        foreach (var duckling in moveObj) duckling.Active = IsOn || IsSolved;
    }

    static int[] NestsIn(int[] ponds) => [.. ponds.Index().Where(cell => cell.Item == Nest).Select(cell => cell.Index)];

    static string Board(int[] ponds, int[] ducklings) => string.Join('\n', ponds
        .Select((cell, i) => Array.IndexOf(ducklings, i) is >= 0 and var duckling ? "AB"[duckling] : Signs[cell])
        .Chunk(Columns).Select(row => new string(row)));
}
