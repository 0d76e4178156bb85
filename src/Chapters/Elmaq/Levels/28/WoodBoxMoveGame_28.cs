/// <summary>Two ponds with a duckling on each. An arrow sends both ducklings the same way, as far as their ponds let them.
/// Both must sit in their nests at the same time.</summary>
/// <param name="ponds">For each cell, from the upper left: 0 water, 1 reeds, 2 a drain, 3 a nest, 4 the bank between the ponds.</param>
sealed class WoodBoxMoveGame_28(RoomPart part, int[] ponds) : WalkingGame(part, new WalkingFigures(Board(ponds, [7, 63]), Board(ponds, NestsIn(ponds))))
{
    const int Columns = 8, Nest = 3;
    const string Signs = ".#!.#";

    SceneObject[] moveObj; ClickButtonLight[] dirClickBtn;

    protected override void Init()
    {
        HasWinSound = false;        // the box makes its own sound when it opens
        SecondsPerCell = .5;        // ducklings swim slowly
        Faces = -1;
        Walk(moveObj, "kdb_28_annniu", dirClickBtn);
    }

    /// <summary>Hides the ducklings until the player has put them into their hollows.</summary>
    protected override void Look(Numbers state)
    {
        foreach (var duckling in moveObj) duckling.Visible = HasStarted;
    }

    static int[] NestsIn(int[] ponds) => [.. ponds.Index().Where(cell => cell.Item == Nest).Select(cell => cell.Index)];

    static string Board(int[] ponds, int[] ducklings) => string.Join('\n', ponds
        .Select((cell, i) => Array.IndexOf(ducklings, i) is >= 0 and var duckling ? "AB"[duckling] : Signs[cell])
        .Chunk(Columns).Select(row => new string(row)));
}
