/// <summary>A map in twelve pieces, four by three, with a place more at either end of its middle row. Each has its own place: the land runs on from piece to piece, and a line goes round the whole.</summary>
/// <remarks>Sites are the cells of a field of six by three, counted row by row; its corners are none.</remarks>
/// <param name="start">Where each is drawn.</param>
sealed class DragPuzzleGame(RoomPart part, int[] start)
    : SlidingGame(part, new Sites([[1, 2, 3, 4], [6, 7, 8, 9, 10, 11], [13, 14, 15, 16], [1, 7, 13], [2, 8, 14], [3, 9, 15], [4, 10, 16]], start, goal: [1, 2, 3, 4, 7, 8, 9, 10, 13, 14, 15, 16]))
{
    ClickButton[] tiles; ClickButton board; SceneObject[] lands;          // lands: where the tile in hand can go

    // Starts that chance deals, and how each is solved: a search takes too long. The two middle places are free, and the two lost pieces are always missing at the ends of their row.
    static readonly (int[] Start, (int Piece, int Site)[] Way)[] deals =
    [
        ([2, 14, 4, 10, 1, 7, 6, 3, 13, 15, 16, 11], [(5, 9), (6, 8), (4, 6), (0, 1), (6, 2), (5, 7), (6, 9), (1, 2), (9, 14), (6, 8), (7, 9), (2, 3), (10, 15), (3, 4), (11, 16), (7, 10), (6, 9), (5, 8), (4, 7)]),
        ([1, 10, 4, 3, 13, 2, 6, 16, 7, 15, 14, 11], [(1, 8), (11, 9), (7, 11), (11, 16), (3, 10), (1, 3), (10, 9), (8, 14), (6, 8), (4, 7), (8, 13), (9, 14), (10, 15), (6, 9), (5, 8), (1, 2), (2, 3), (3, 4), (7, 10)]),
        ([3, 2, 15, 10, 1, 14, 6, 4, 7, 13, 16, 11], [(1, 9), (5, 2), (9, 14), (8, 13), (6, 8), (4, 6), (5, 7), (0, 1), (1, 2), (2, 3), (3, 9), (10, 15), (11, 16), (7, 11), (3, 4), (6, 9), (5, 8), (4, 7), (7, 10)]),
        ([2, 7, 4, 10, 1, 14, 6, 3, 13, 15, 16, 11], [(1, 9), (6, 8), (4, 6), (0, 1), (6, 7), (1, 2), (6, 9), (5, 7), (9, 14), (10, 15), (6, 8), (7, 9), (2, 3), (3, 4), (11, 16), (7, 10), (6, 9), (5, 8), (4, 7)]),
        ([2, 14, 3, 10, 1, 13, 6, 4, 7, 15, 16, 11], [(8, 9), (6, 8), (4, 6), (0, 1), (6, 7), (1, 2), (8, 14), (6, 8), (5, 7), (8, 13), (9, 14), (10, 15), (3, 9), (11, 16), (7, 11), (3, 4), (6, 9), (5, 8), (4, 7), (7, 10)]),
        ([3, 1, 10, 4, 13, 2, 6, 16, 7, 15, 14, 11], [(10, 9), (8, 14), (6, 8), (4, 6), (8, 13), (9, 14), (10, 15), (6, 9), (5, 7), (1, 8), (0, 1), (1, 2), (6, 8), (2, 3), (7, 9), (11, 16), (7, 10), (6, 9), (5, 8), (4, 7)]),
        ([2, 3, 16, 10, 1, 7, 6, 4, 14, 13, 15, 11], [(5, 9), (9, 7), (8, 13), (9, 14), (6, 8), (4, 6), (0, 1), (6, 2), (5, 7), (6, 8), (1, 2), (3, 3), (2, 9), (11, 16), (7, 10), (3, 4), (2, 3), (6, 9), (5, 8), (4, 7)]),
        ([3, 2, 15, 4, 1, 14, 6, 16, 7, 13, 10, 11], [(1, 9), (5, 2), (9, 14), (8, 13), (6, 8), (4, 6), (5, 7), (0, 1), (1, 2), (2, 3), (10, 15), (7, 9), (11, 16), (7, 10), (6, 9), (5, 8), (4, 7)]),
        ([2, 7, 3, 4, 1, 13, 6, 16, 14, 15, 10, 11], [(1, 9), (6, 8), (4, 6), (0, 1), (6, 7), (1, 2), (6, 8), (5, 7), (8, 13), (9, 14), (7, 9), (10, 15), (11, 16), (7, 10), (6, 9), (5, 8), (4, 7)]),
        ([2, 3, 14, 4, 13, 1, 6, 10, 7, 15, 16, 11], [(2, 9), (8, 14), (6, 8), (4, 6), (5, 7), (0, 1), (8, 13), (1, 2), (2, 3), (9, 14), (10, 15), (7, 9), (11, 16), (7, 10), (6, 9), (5, 8), (4, 7)]),
    ];

    protected override void Init()
    {
        var (start, way) = deals[QVTool.Random.Range(0, deals.Length)];
        Deal(() => new(start));
        Solution = way;
        var map = new GameBoard(tiles[0], columns: 6, rows: 3);
        Slide(tiles, [.. map.Places.SkipLast(1)], sizes: [(int)map.CellSize / 2], "piece.slide", board, lands);
    }
}
