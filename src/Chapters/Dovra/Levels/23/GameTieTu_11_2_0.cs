using System.Numerics;

/// <summary>A picture in 24 tiles, six by four. If the player drops a tile where no tile of its kind belongs, it flies back.
/// The halves of the comet are of one kind, and so are those of the bear's face.
/// They stay in each other's place, too, but the picture isn't complete then.</summary>
sealed class GameTieTu_11_2_0(RoomPart part) : PlacingGame(part, new Map())
{
    const int Columns = 6, Tiles = 24;

    ClickButton[] clickButtonS; ClickButton board;
    GameBoard cells;

    protected override void Init()
    {
        Pace = .12;
        cells = new(clickButtonS[0], Columns, Tiles / Columns);
        Carry(clickButtonS, "piece.put", board);
    }

    protected override Vector2 PositionOf(int cell) => cells[cell];

    protected override int PlaceUnder(int tile)
    {
        int cell = cells.Nearest(clickButtonS[tile].Position);
        var way = Vector2.Abs(clickButtonS[tile].Position - PositionOf(cell));
        return MathF.Max(way.X, way.Y) <= cells.CellSize / 2 && Rules.Can(Now, (tile, cell)) ? cell : Tray;
    }

    /// <summary>A state holds the cell of each tile, or none.</summary>
    sealed class Map : Rules<Numbers, (int Tile, int Cell)>
    {
        public override Numbers Start { get; } = new([.. Enumerable.Repeat(Tray, Tiles)]);

        public override IEnumerable<(int Tile, int Cell)> Moves(Numbers state) =>
            from tile in Enumerable.Range(0, Tiles)
            from cell in Enumerable.Range(Tray, 1 + Tiles)
            where cell == Tray || KindOf(cell) == KindOf(tile) && (cell == state[tile] || state.IndexOf(cell) < 0)
            select (tile, cell);

        // The comet lies across two tiles, and so does the face.
        static int KindOf(int tile) => tile is 2 or 11 ? tile - 1 : tile;

        public override Numbers Apply(Numbers state, (int Tile, int Cell) move) => state.With(move);
        public override bool Solved(Numbers state) => state.Index().All(tile => tile.Item == tile.Index);

        /// <summary>Takes wrong tiles off first.</summary>
        public override List<(int Tile, int Cell)> SolutionFrom(Numbers state)
        {
            int[] left = [.. Enumerable.Range(0, Tiles).Where(tile => state[tile] != tile)];
            return [.. left.Where(tile => state[tile] != Tray).Select(tile => (tile, Tray)), .. left.Select(tile => (tile, tile))];
        }
    }
}
