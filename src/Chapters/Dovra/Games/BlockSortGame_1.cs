using System.Numerics;

/// <summary>Nine blocks in grooves, three lengthwise and three crosswise. Each belongs in the hollow with its picture and shines there; it is won when all do.</summary>
/// <param name="start">The cell of each block, counted from the upper left, five in a row.</param>
/// <param name="way">Block and cell of each move that solves it.</param>
sealed class BlockSortGame_1(RoomPart part, int[] start, int[] way) : PuzzleGame<Numbers, (int Block, int Cell)>(part, new Sites(grooves, start, hollows))
{
    const int Side = 5;
    const float CellSize = 118;

    static readonly int[][] grooves = [[0, 1, 2, 3, 4], [10, 11, 12, 13, 14], [20, 21, 22, 23, 24], [0, 5, 10, 15, 20], [2, 7, 12, 17, 22], [4, 9, 14, 19, 24]];
    static readonly int[] hollows = [0, 2, 4, 10, 12, 14, 20, 22, 24];

    ClickButton[] clickBtns; SceneObject[] gaoliang; ClickButton resetBtn, board;
    Rails rails;

    protected override void Init()
    {
        (ResetButton, Solution) = (resetBtn, [.. way.Chunk(2).Select(move => (move[0], move[1]))]);
        foreach (var block in clickBtns) block.clickSnd = "kdb_31_yidongpingtu";
        board.clickSnd = "none"; // the block is heard when it lies
        Vector2[] cells = [.. Enumerable.Range(0, Side * Side).Select(cell => new Vector2(cell % Side - Side / 2, cell / Side - Side / 2) * CellSize)];
        rails = new(clickBtns, cells, [.. clickBtns.Select(_ => CellSize / 2)], (Sites)Rules, () => Now, () => IsOpen, (block, cell) => Act((block, cell)), board);
        Draw(Now);
        Wire();
    }

    /// <summary>From the start: a search from any board would take minutes.</summary>
    public override IEnumerable<Gesture> Way => Now.Equals(Rules.Start) ? base.Way : Moves.Select(GestureOf).Prepend(ResetButton!);

    protected override Gesture GestureOf((int Block, int Cell) move) => new(clickBtns[move.Block], [rails.PlaceOnScreen(move.Block, move.Cell)]);

    protected override void Sound((int Block, int Cell) move) { } // heard when it is taken, and when it lies

    protected override void Draw(Numbers state)
    {
        rails.Draw(state);
        Light(state);
    }

    protected override void Show(Numbers before, (int Block, int Cell) move, Numbers after, Action end) => rails.Roll(before, move.Block, move.Cell, () =>
    {
        AudioManager.Main.PlayNewSound(after[move.Block] == hollows[move.Block] ? "kdb_51_fangzhi" : "kdb_24_fangqizi", false, null);
        Light(after);
        end();
    });

    void Light(Numbers state)
    {
        foreach (var (block, light) in gaoliang.Index()) light.Active = state[block] == hollows[block];
    }
}
