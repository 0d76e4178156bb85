using System.Numerics;

/// <summary>A picture in 24 tiles, six by four. Each tile has one place on the map. If the player drops it anywhere else, it flies back.</summary>
sealed class GameTieTu_11_2_0(RoomPart part) : PlacingGame(part, new Map())
{
    const int Columns = 6, Tiles = 24;

    ClickButton[] clickButtonS; ClickButton board;
    GameBoard cells;

    protected override void Init()
    {
        (Pace, WinAfter) = (.12, 1.2);
        cells = new(clickButtonS[0], Columns, Tiles / Columns);
        Carry(clickButtonS, "piece.put", board);
    }

    protected override Vector2 PositionOf(int cell) => cells[cell];

    protected override int PlaceUnder(int tile)
    {
        var way = Vector2.Abs(clickButtonS[tile].Position - PositionOf(tile));
        return MathF.Max(way.X, way.Y) <= cells.CellSize / 2 ? tile : Tray;
    }

    /// <summary>A state holds the cell of each tile: its own, or none.</summary>
    sealed class Map : IRules<Numbers, (int Tile, int Cell)>
    {
        public Numbers Start { get; } = new([.. Enumerable.Repeat(Tray, Tiles)]);

        public IEnumerable<(int Tile, int Cell)> Moves(Numbers state) => Enumerable.Range(0, Tiles).SelectMany(tile => ((int, int)[])[(tile, Tray), (tile, tile)]);
        public Numbers Apply(Numbers state, (int Tile, int Cell) move) => state.With(move);
        public bool Solved(Numbers state) => !state.Contains(Tray);
        public List<(int Tile, int Cell)> Way(Numbers state) => [.. Enumerable.Range(0, Tiles).Where(tile => state[tile] == Tray).Select(tile => (tile, tile))];
    }
}
