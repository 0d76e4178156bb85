/// <summary>A map in twelve pieces, with a free place at either side: the river must run through from the spring to the sea. There are several ways.</summary>
/// <param name="start">Where each is drawn.</param>
/// <param name="rivers">What each piece shows: see <see cref="River"/>.</param>
sealed class RiverMap(RoomPart part, int[] start, int[] rivers) : SlidingGame(part, new Map(start, rivers))
{
    const int Columns = 4, Rows = 3;

    ClickButton[] tiles; ClickButton board; SceneObject[] lands;          // lands: where the tile in hand can go

    // Starts that chance deals, and how each is solved: a search takes too long. The two lost pieces are always missing in the same places.
    static readonly (int[] Start, (int Piece, int Site)[] Way)[] deals =
    [
        ([2, 4, 11, 3, 6, 7, 0, 1, 5, 8, 9, 10], [(9, 12), (10, 8), (8, 9), (7, 5), (6, 1), (1, 0), (7, 4), (4, 5), (0, 6), (6, 2), (4, 1), (0, 5), (5, 6), (3, 7)]),
        ([10, 4, 0, 2, 9, 7, 5, 6, 3, 8, 11, 1], [(8, 13), (9, 12), (1, 8), (6, 4), (11, 5), (3, 1), (7, 2), (5, 6), (10, 3), (5, 11), (11, 7), (4, 6), (1, 5)]),
        ([1, 4, 2, 0, 10, 7, 6, 9, 3, 8, 5, 11], [(8, 13), (2, 3), (0, 2), (3, 1), (1, 0), (9, 12), (10, 8), (6, 4), (0, 5), (4, 2), (5, 6), (11, 10), (2, 11), (4, 7)]),
        ([10, 4, 9, 1, 5, 7, 6, 0, 8, 3, 2, 11], [(9, 13), (8, 12), (1, 8), (4, 4), (6, 5), (5, 6), (11, 3), (5, 11), (6, 7), (4, 6), (7, 5), (1, 0), (7, 4), (2, 5)]),
        ([9, 4, 2, 5, 6, 7, 11, 3, 1, 0, 8, 10], [(7, 13), (2, 3), (4, 2), (5, 6), (10, 12), (0, 8), (11, 9), (6, 10), (2, 11), (4, 7), (8, 3), (9, 2), (1, 0), (3, 1), (0, 5)]),
        ([9, 4, 6, 10, 0, 7, 1, 11, 3, 8, 2, 5], [(8, 13), (10, 3), (6, 2), (4, 1), (1, 0), (9, 12), (11, 8), (0, 4), (3, 5), (7, 9), (2, 10), (3, 6), (0, 5), (5, 11)]),
        ([6, 4, 0, 9, 3, 7, 5, 11, 1, 10, 8, 2], [(4, 13), (11, 3), (8, 2), (10, 12), (1, 8), (6, 4), (3, 1), (1, 5), (9, 8), (7, 9), (0, 11), (8, 10), (11, 2), (5, 6), (4, 7)]),
        ([5, 4, 0, 3, 2, 7, 6, 9, 11, 1, 10, 8], [(3, 13), (5, 3), (6, 7), (0, 6), (11, 12), (7, 8), (9, 9), (4, 5), (5, 1), (3, 2), (6, 13), (8, 3), (0, 11), (4, 7), (1, 6)]),
        ([6, 4, 5, 11, 2, 7, 8, 1, 10, 3, 9, 0], [(9, 13), (6, 12), (10, 8), (8, 9), (0, 10), (4, 6), (7, 3), (11, 2), (2, 0), (4, 1), (1, 5), (5, 6), (3, 7), (0, 11)]),
        ([11, 4, 9, 2, 5, 7, 1, 10, 6, 3, 0, 8], [(9, 13), (3, 3), (6, 2), (4, 1), (1, 5), (11, 12), (10, 8), (1, 0), (8, 4), (5, 6), (3, 7), (2, 5)]),
    ];

    enum River { FromAboveToTheRight, FromTheLeftDown, Across, None }

    protected override void Init()
    {
        var (start, way) = deals[QVTool.Random.Range(0, deals.Length)];
        Deal(() => new(start));
        Solution = way;
        var map = new GameBoard(tiles[0], Columns, Rows);
        Slide(tiles, [.. map.Places, map.At(-1, Rows - 1), map.At(Columns, 0)], sizes: [(int)map.CellSize / 2], "piece.slide", board, lands);
    }

    sealed class Map(int[] start, int[] rivers) : Sites([[0, 1, 2, 3, 13], [4, 5, 6, 7], [12, 8, 9, 10, 11], [0, 4, 8], [1, 5, 9], [2, 6, 10], [3, 7, 11]], start, kinds: rivers)
    {
        readonly River[] rivers = [.. rivers.Select(river => (River)river)];

        public override bool Solved(Numbers state)
        {
            int x = 0, y = 0;
            bool falls = true;
            while (x < Columns && y < Rows)
            {
                int piece = state.IndexOf(y * Columns + x);
                var river = piece < 0 ? River.None : rivers[piece];
                if (river == River.None || falls != (river == River.FromAboveToTheRight)) return false;
                falls = river == River.FromTheLeftDown;
                if (falls) y++;
                else x++;
            }
            return y == Rows - 1;
        }
    }
}
