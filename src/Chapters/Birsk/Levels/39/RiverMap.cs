/// <summary>A map in twelve pieces, with a free place at either side: the river must run through from the spring to the sea. There are several ways.</summary>
/// <param name="rivers">What each piece shows: see <see cref="River"/>.</param>
sealed class RiverMap(RoomPart part, int[] start, int[] rivers) : SlidingGame(part, new Map(start, rivers))
{
    const int Columns = 4, Rows = 3;

    ClickButton[] tiles; ClickButton board;

    enum River { FromAboveToTheRight, FromTheLeftDown, Across, None }

    protected override void Init()
    {
        var map = new GameBoard(tiles[0], Columns, Rows);
        Slide(tiles, [.. map.Places, map.At(-1, Rows - 1), map.At(Columns, 0)], sizes: [(int)map.CellSize / 2], "piece.slide", board);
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
