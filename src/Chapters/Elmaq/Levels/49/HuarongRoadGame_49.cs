using System.Numerics;

/// <summary>Eight clay tiles and a gap. A tile slides into the gap, and takes along a disc that lies on it.
/// The disc rolls on to the next tile if a road joins the two. Some tiles are closed by a gate until the disc reaches the tile with the same sign.</summary>
/// <param name="ways">For each tile, the sides that its road leads to: 1 up, 2 right, 4 down, 8 left.</param>
/// <param name="signs">The sign on each tile, or -1.</param>
/// <param name="gates">The sign on the gate of each tile, or -1.</param>
sealed class HuarongRoadGame_49(RoomPart part, int[] ways, int[] signs, int[] gates)
    : PuzzleGame<Numbers, (int Piece, Side Side)>(part, new Roads(ways, signs, gates))
{
    const double MoveSeconds = .26;

    ClickButton[] baseButtons;      // the disc, then the tiles
    ClickButton tipsBtn;
    Anim[] lons;                                        // the gates, in the order of their signs
    GameBoard cells;
    SceneObject disc;

    protected override void Init()
    {
        (TipsButton, GameInfoName) = (tipsBtn, "Elmaq_49_GameInfo1");
        (Solution, cells) = (Roads.Known, new(baseButtons[0], Roads.Size, Roads.Size));
        foreach (var (i, piece) in baseButtons.Index())
        {
            piece.clickSnd = "none";
            piece.Swipe(cells.CellSize, () => IsOpen, side =>
            {
                bool canGo = Rules.Moves(Now).Contains((i, side));
                Act((i, side));
                return canGo;
            }, tap: () =>
            {
                if (!IsOpen) return;
                if (Tapped(i) is [var only]) Act(only);
                else Tremble(i);
            });
        }
    }

    /// <summary>The moves of a tapped piece. The disc rolls if it can, and otherwise takes its tile along.
    /// A tap on a tile can also bring the disc there.</summary>
    List<(int Piece, Side Side)> Tapped(int piece)
    {
        var moves = Rules.Moves(Now).Where(move => disc.Visible || move.Piece != 0).ToLookup(move => TileAfter(move) != Roads.TileUnderDisc(Now));
        var (slides, rolls) = (moves[false].Where(move => move.Piece == piece), moves[true]);
        if (piece == 0) return [.. rolls.Any() ? rolls : slides];
        return [.. slides.Any() ? slides : rolls.Where(move => TileAfter(move) == piece - 1)];

        int TileAfter((int Piece, Side Side) move) => Roads.TileUnderDisc(Rules.Apply(Now, move));
    }

    /// <summary>Shakes a piece that can't move. If its tile is closed, the tile that opens the gate shakes, too.</summary>
    void Tremble(int piece)
    {
        baseButtons[piece].Shake();
        if (piece > 0 && gates[piece - 1] is >= 0 and var sign && !Roads.IsOpen(Now, sign)) baseButtons[Array.IndexOf(signs, sign) + 1].Shake();
    }

    protected override Gesture GestureOf((int Piece, Side Side) move) => baseButtons[move.Piece].Pull(move.Side, cells.CellSize);

    protected override void Sound((int Piece, Side Side) move) { } // the sound depends on what really moves

    Vector2 PositionOf(Numbers state, int piece) => cells[Roads.CellOf(state, piece)];

    protected override void Draw(Numbers state)
    {
        foreach (var (i, piece) in baseButtons.Index())
        {
            piece.StopTweens();
            piece.Position = PositionOf(state, i);
        }
        foreach (var (sign, gate) in lons.Index()) gate.Pose(Roads.IsOpen(state, sign) ? 1 : 0);
    }

    protected override void Show(Numbers before, (int Piece, Side Side) move, Numbers after, Action end)
    {
        PlayNewSound(Roads.TileUnderDisc(before) == Roads.TileUnderDisc(after) ? "wisk_49_fangkuai" : "wisk_49_shizi");
        foreach (var (i, piece) in baseButtons.Index())
            if (PositionOf(after, i) is var to && to != PositionOf(before, i)) piece.MoveTo(to, MoveSeconds);
        After(MoveSeconds + Clock.Frame, () =>
        {
            foreach (var (sign, gate) in lons.Index())
            {
                if (Roads.IsOpen(before, sign) || !Roads.IsOpen(after, sign)) continue;
                PlayNewSound("wisk_49_long");
                gate.Play(from: 0);
            }
            end();
        });
    }

    /// <summary>The state holds the cell of each tile, then the tile under the disc, then 1 for each sign whose gate is open.</summary>
    sealed class Roads(int[] ways, int[] signs, int[] gates) : Rules<Numbers, (int Piece, Side Side)>
    {
        public const int Size = 3;
        const int Disc = 0, Tiles = 8, Goal = 2; // Goal is the number of a tile, counted from 0 as in all tables

        /// <summary>The solution. A search for it would take seconds.</summary>
        public static readonly (int, Side)[] Known =
        [
            (3, Side.Down), (2, Side.Right), (8, Side.Up), (5, Side.Up), (6, Side.Right), (4, Side.Down), (5, Side.Left), (Disc, Side.Right),
            (6, Side.Up), (7, Side.Left), (3, Side.Down), (6, Side.Right), (5, Side.Right), (Disc, Side.Left), (Disc, Side.Up), (Disc, Side.Down),
            (5, Side.Left), (8, Side.Down), (1, Side.Right), (5, Side.Up), (Disc, Side.Right), (Disc, Side.Left), (5, Side.Down), (1, Side.Left),
            (8, Side.Up), (5, Side.Right), (Disc, Side.Up), (5, Side.Left), (7, Side.Up), (3, Side.Left), (Disc, Side.Down), (Disc, Side.Down),
        ];

        // 1 2 3
        // 4 8 .
        // 6 5 7, with the disc on 4
        public override Numbers Start { get; } = new(0, 1, 2, 3, 7, 6, 8, 4, 3, 0, 0, 0);

        public static int TileUnderDisc(Numbers state) => state[Tiles];
        public static bool IsOpen(Numbers state, int sign) => state[Tiles + 1 + sign] == 1;
        public static int CellOf(Numbers state, int piece) => state[piece == Disc ? TileUnderDisc(state) : piece - 1];

        public override IEnumerable<(int Piece, Side Side)> Moves(Numbers state) =>
            from piece in Enumerable.Range(0, Tiles + 1)
            from side in Enum.GetValues<Side>()
            where CanGo(state, piece, side)
            select (piece, side);

        bool CanGo(Numbers state, int piece, Side side)
        {
            int to = Next(CellOf(state, piece), side);
            if (to < 0) return false;
            int tile = TileAt(state, to);
            return tile < 0 || piece == Disc && Rolls(state, tile, side);
        }

        public override Numbers Apply(Numbers state, (int Piece, Side Side) move)
        {
            int to = Next(CellOf(state, move.Piece), move.Side), tile = TileAt(state, to);
            if (tile < 0) return state.With((move.Piece == Disc ? TileUnderDisc(state) : move.Piece - 1, to));
            state = state.With((Tiles, tile));
            return signs[tile] < 0 ? state : state.With((Tiles + 1 + signs[tile], 1));
        }

        public override bool Solved(Numbers state) => TileUnderDisc(state) == Goal;

        bool Rolls(Numbers state, int tile, Side side) =>
            Leads(TileUnderDisc(state), side) && Leads(tile, (Side)(((int)side + 2) % 4)) && (gates[tile] < 0 || IsOpen(state, gates[tile]));

        bool Leads(int tile, Side side) => (ways[tile] >> (int)side & 1) == 1;

        static int TileAt(Numbers state, int cell)
        {
            for (int tile = 0; tile < Tiles; tile++) if (state[tile] == cell) return tile;
            return -1;
        }

        /// <summary>The next cell on that side, or -1 beyond the frame.</summary>
        static int Next(int cell, Side side)
        {
            var (right, down) = side.Offset;
            int x = cell % Size + right, y = cell / Size + down;
            return x is >= 0 and < Size && y is >= 0 and < Size ? x + y * Size : -1;
        }
    }
}
