using System.Numerics;

/// <summary>Eels in a tank, laid nose to tail from the switch to the battery. Each glowing eel adds its number to the voltage.
/// The game is won when the battery gets the voltage that it needs.</summary>
sealed class VoltageGame(RoomPart part, int stage, VoltageGame.Tank tank) : PlacingGame(part, new Chain(tank))
{
    const float Reach = 70, BrimLevel = 1.33f;
    const double RiseSeconds = .3, LandSeconds = .3;

    /// <param name="Eels">For each eel: the shape of its tail, the direction in which the light comes in, the one in which it goes out,
    /// the shape of its nose, and its number.</param>
    /// <param name="Outlines">The cells for ringed eels, which can't lie anywhere else.</param>
    /// <param name="Sleeper">The cell of the last eel, which sleeps and can't be moved, or -1 if there is none.</param>
    /// <param name="Way">The cell of each eel in the solution.</param>
    public sealed record Tank(int Columns, int Rows, int StartVoltage, int TarVoltage, int End,
        int[] Eels, int[] Outlines, int[] Stones, int Sleeper, int[] Way);

    // For each tank: its eels, the glow of each (the sleeper's is the last), its outlines, and its battery.
    ClickButton[][] voltageClasses; SceneObject[][] glows, fixedObj; SceneObject[] endClass;
    ClickButton board; SceneObject[] shuziSp; SceneObject water, full, over;    // the board under the eels, and the glass with the sum
    GameBoard cells;

    Chain Board => (Chain)Rules;

    protected override void Init()
    {
        Solution = [.. tank.Way.Index()];
        (Pace, WinAfter, HasWinSound) = (.5, 1, false);     // the current has its own sound
        cells = new(voltageClasses[stage][0], tank.Columns, tank.Rows);
        var choice = Carry(voltageClasses[stage], "wisk_34_dianluban", board);
        (choice.Misfit, choice.IgnoresSecondTap) = (Misfit.ChangesNothing, true);
    }

    protected override Vector2 PositionOf(int place) => cells[place];

    protected override int PlaceUnder(int eel) => cells.Nearest(voltageClasses[stage][eel].Position, Reach);

    /// <summary>A tap on an eel in the tank sends it home.</summary>
    protected override (int Piece, int Place)? Tap(int eel) => Now[eel] == Tray ? null : (eel, Tray);

    /// <summary>Any eel may be in the way, so the solution starts with a restart.</summary>
    public override IEnumerable<Gesture> SolvingGestures => Now.Equals(Rules.Start) ? Moves.Select(GestureOf) : Moves.Select(GestureOf).Prepend(ResetButton!);

    protected override void Look(Numbers state)
    {
        var (glowing, sum, isThere) = Board.Light(state);
        foreach (var (eel, glow) in glows[stage].Index()) glow.Visible = glowing.Contains(eel);
        foreach (var (i, outline) in fixedObj[stage].Index()) outline.Visible = !state.Contains(tank.Outlines[i]);
        endClass[stage].Visible = isThere;
        if (!HasStarted) return;     // the glass belongs to the current tank
        shuziSp.Only(sum);
        (full.Visible, over.Visible) = (sum == tank.TarVoltage, sum > tank.TarVoltage);
        var level = new Vector2(1, sum > tank.TarVoltage ? BrimLevel : (float)sum / tank.TarVoltage);
        if (water.IsShown) water.ScaleTo(level, RiseSeconds); else water.Scale = level;
    }

    protected override void Show(Numbers before, (int Piece, int Place) move, Numbers after, Action end)
    {
        base.Show(before, move, after, end);
        if (Board.Light(after).Glowing.Contains(move.Piece)) After(LandSeconds, () => PlayNewSound("wisk_34_tongdian1"));
    }

    /// <summary>The state is the cell of each eel.</summary>
    sealed class Chain(Tank tank) : Rules<Numbers, (int Eel, int Cell)>
    {
        const int Switch = 0, Round = 0, Ringed = 2, Size = 5;

        readonly int loose = tank.Eels.Length / Size - (tank.Sleeper < 0 ? 0 : 1);

        public override Numbers Start { get; } = new([.. Enumerable.Repeat(Tray, tank.Eels.Length / Size - (tank.Sleeper < 0 ? 0 : 1))]);

        (int Tail, Side In, Side Out, int Nose, int Volts) this[int eel]
        {
            get
            {
                var numbers = tank.Eels.AsSpan(eel * Size, Size);
                return (numbers[0], (Side)numbers[1], (Side)numbers[2], numbers[3], numbers[4]);
            }
        }

        /// <summary>The eels that the light reaches, the voltage, and whether the light reaches the battery.</summary>
        public (HashSet<int> Glowing, int Sum, bool IsThere) Light(Numbers state)
        {
            var glowing = new HashSet<int>();
            int sum = tank.StartVoltage;
            var (x, y, way, nose) = (0, 0, Side.Down, Round);
            while (true)
            {
                (x, y) = (x + way.Offset.X, y + way.Offset.Y);
                if (x < 0 || y < 0 || x == tank.Columns || y == tank.Rows) return (glowing, sum, false);
                int cell = x + y * tank.Columns;
                if (cell == tank.End) return (glowing, sum, way == Side.Right);
                int eel = cell == tank.Sleeper ? loose : state.IndexOf(cell);
                if (eel < 0 || this[eel].Tail != nose || this[eel].In != way || !glowing.Add(eel)) return (glowing, sum, false);
                (_, _, way, nose, int volts) = this[eel];
                sum += volts;
            }
        }

        bool Takes(int cell, int eel)
        {
            bool isFree = cell != Switch && cell != tank.End && cell != tank.Sleeper && !tank.Stones.Contains(cell);
            return isFree && tank.Outlines.Contains(cell) == (this[eel].Nose == Ringed);
        }

        public override IEnumerable<(int Eel, int Cell)> Moves(Numbers state) =>
            from eel in Enumerable.Range(0, loose)
            from cell in Enumerable.Range(Tray, tank.Columns * tank.Rows + 1)
            where cell == Tray || Takes(cell, eel) && state.With((eel, Tray)).IndexOf(cell) < 0
            select (eel, cell);

        public override Numbers Apply(Numbers state, (int Eel, int Cell) move) => state.With(move);

        public override bool Solved(Numbers state) => Light(state) is (_, var sum, true) && sum == tank.TarVoltage;
    }
}
