/// <summary>Nine blocks in grooves, three lengthwise and three crosswise. Each belongs in the hollow with its picture and shines there; it is won when all do.</summary>
/// <param name="start">The cell of each block, counted from the upper left, five in a row.</param>
/// <param name="way">Block and cell of each move that solves it.</param>
sealed class BlockSortGame_1(RoomPart part, int[] start, int[] way) : SlidingGame(part, new Sites(grooves, start, hollows))
{
    static readonly int[][] grooves = [[0, 1, 2, 3, 4], [10, 11, 12, 13, 14], [20, 21, 22, 23, 24], [0, 5, 10, 15, 20], [2, 7, 12, 17, 22], [4, 9, 14, 19, 24]];
    static readonly int[] hollows = [0, 2, 4, 10, 12, 14, 20, 22, 24];

    ClickButton[] clickBtns; SceneObject[] gaoliang; ClickButton board;

    protected override void Init()
    {
        Solution = [.. way.Chunk(2).Select(move => (move[0], move[1]))];
        foreach (var block in clickBtns) block.clickSnd = "kdb_31_yidongpingtu";
        Slide(clickBtns, columns: 5, rows: 5, "kdb_24_fangqizi", board);
    }

    protected override void Land((int Piece, int Site) move)
    {
        if (move.Site == hollows[move.Piece]) PlayNewSound("kdb_51_fangzhi");
        else base.Land(move);
    }

    protected override void Look(Numbers state)
    {
        foreach (var (block, light) in gaoliang.Index()) light.Active = state[block] == hollows[block];
    }
}
