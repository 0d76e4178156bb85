using System.Numerics;

/// <summary>Seven six-sided pieces with gold wires. A piece shines when each of its wires meets another. All must shine.</summary>
sealed class SteeringWheelConnectionGame(RoomPart part) : PlacingGame(part, new Wiring())
{
    const float Near = 40;          // how close to the middle of a cell the player must drop a piece, in x and in y
    const float Reach = 80;         // how close to it a tap must be that sends the chosen piece there

    ClickButton[] steering;         // the pieces
    ClickButton board;
    SceneObject[] hexagonSquare;    // the cells
    SceneObject[] core;             // the light of each piece

    protected override void Init()
    {
        Solution = [.. Enumerable.Range(0, Wiring.Cells).Select(i => (i, i))];
        Carry(steering, "piece.put", board);
    }

    protected override Vector2 PositionOf(int cell) => hexagonSquare[cell].Home;

    protected override int PlaceUnder(int piece)
    {
        var at = steering[piece].Position;
        int nearest = Enumerable.Range(0, Wiring.Cells).MinBy(cell => Vector2.Distance(PositionOf(cell), at));
        var off = Vector2.Abs(PositionOf(nearest) - at);
        return (Finger.instance.Held == board ? off.Length() < Reach : MathF.Max(off.X, off.Y) <= Near) ? nearest : Now[piece];
    }

    /// <summary>A piece that is in the way goes back to the tray by itself.</summary>
    public override IEnumerable<Gesture> SolvingGestures => Moves.Where(move => Now[move.Piece] != move.Place).Select(GestureOf);

    protected override void Look(Numbers state)
    {
        foreach (var (piece, light) in core.Index()) light.Visible = Wiring.Shines(state, piece);
    }

    protected override void Show(Numbers before, (int Piece, int Place) move, Numbers after, Action end)
    {
        foreach (var (piece, button) in steering.Index())
            if (piece != move.Piece && before[piece] != after[piece]) button.Land(button.Home, .3, "piece.put");      // the piece made room
        if (Enumerable.Range(0, Wiring.Cells).Any(piece => Wiring.Shines(after, piece) && !Wiring.Shines(before, piece))) PlayNewSound("lamp.on");
        base.Show(before, move, after, end);
    }

    /// <summary>The state holds the cell of each piece. Cell 0 is the middle, and the others go round it from the top.
    /// A piece belongs in the cell with its own number.</summary>
    sealed class Wiring : Rules<Numbers, (int Piece, int Cell)>
    {
        public const int Cells = 7;
        const int Sides = 6, Rim = -1;

        public override Numbers Start { get; } = new([.. Enumerable.Repeat(Tray, Cells)]);

        /// <summary>The cell beyond this side. Sides and cells both count clockwise from the top.</summary>
        static int Beyond(int cell, int side)
        {
            if (cell == 0) return side + 1;
            int round = cell - 1;       // the side of the middle where this cell is
            return ((side - round + Sides) % Sides) switch
            {
                3 => 0,
                2 => (round + 1) % Sides + 1,
                4 => (round + 5) % Sides + 1,
                _ => Rim,
            };
        }

        static bool HasWire(int piece, int side) => Ambrel_44_2_1.wires[piece * Sides + side] == 1;

        public static bool Shines(Numbers state, int piece)
        {
            return state[piece] != Tray && Enumerable.Range(0, Sides).Where(side => HasWire(piece, side)).All(GoesOn);

            bool GoesOn(int side) => Beyond(state[piece], side) switch
            {
                Rim => HasWire(state[piece], side),     // the rim has wires only where the right piece needs them
                var next => state.IndexOf(next) is var other && other >= 0 && HasWire(other, (side + 3) % Sides),
            };
        }

        public override IEnumerable<(int Piece, int Cell)> Moves(Numbers state) =>
            from piece in Enumerable.Range(0, Cells)
            from cell in Enumerable.Range(Tray, Cells + 1)
            where cell != state[piece]
            select (piece, cell);

        /// <summary>Moves a piece. If another one is in that cell, it goes back to the tray.</summary>
        public override Numbers Apply(Numbers state, (int Piece, int Cell) move)
        {
            int other = move.Cell == Tray ? Tray : state.IndexOf(move.Cell);
            return other < 0 ? state.With(move) : state.With((other, Tray), move);
        }

        public override bool Solved(Numbers state) => Enumerable.Range(0, Cells).All(piece => Shines(state, piece));
    }
}
