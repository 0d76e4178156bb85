using System.Numerics;

/// <summary>Glow-worms in a garden of round hedges must reach their lanterns. They can move wherever the gaps of two hedges meet.
/// The player turns the hedges by quarters, unless a worm is beside them.</summary>
sealed class Dovra_43_MoveBlockGame(RoomPart part, Dovra_43_MoveBlockGame.Garden garden) : SlidingGame(part, garden)
{
    const int WormSize = 36;
    const double TurnSeconds = .25;

    ClickButton[] snakes, blockRotationBtns;

    protected override void Init()
    {
        (Pace, HasWinSound) = (.1, false);      // the sound of the sign lighting up is enough
        Slide(snakes, new GameBoard(snakes[0], Garden.Columns, Garden.Rows).Places.Take(garden.Count), [WormSize], "leaves").Tap = worm => TurnUnder(worm);
        foreach (var (worm, head) in snakes.Index())
        {
            head.onUp += () => Meet(worm);
            head.onWheel += way => TurnUnder(worm, way);
        }
        foreach (var (hedge, button) in blockRotationBtns.Index())
        {
            button.onDown += () => Turn(hedge);
            button.onWheel += way => Turn(hedge, way);
        }
        Solution = garden.Solve();
    }

    /// <summary>A tap on a worm turns the hedge that it is in.</summary>
    void TurnUnder(int worm, int way = 1)
    {
        if (Garden.HedgeAt(Now[worm]) is >= 0 and var hedge) Turn(hedge, way);
        else snakes[worm].Shake();
    }

    /// <summary>If the player has pulled a worm along an open path in vain, the worms that block the path shake their heads.</summary>
    void Meet(int worm)
    {
        if (IsMoving || Vector2.Distance(Finger.instance.Position, Finger.instance.Start) < Touch.Slip) return;
        foreach (int other in garden.Ahead(Now, worm)) snakes[other].Shake();
    }

    /// <summary>Turns a hedge. If worms beside it hold it in place, they shake their heads.</summary>
    void Turn(int hedge, int way = 1)
    {
        foreach (int worm in garden.Beside(Now, hedge)) snakes[worm].Shake();
        Act(garden.Turn(hedge, way));
    }

    protected override Gesture GestureOf((int Piece, int Site) move) =>
        garden.HedgeOf(move) is >= 0 and var hedge ? blockRotationBtns[hedge] : base.GestureOf(move);

    protected override void Look(Numbers state)
    {
        foreach (var (hedge, button) in blockRotationBtns.Index()) button.Rotation = -90 * garden.TurnsOf(state, hedge);
    }

    protected override void Show(Numbers before, (int Piece, int Site) move, Numbers after, Action end)
    {
        if (garden.HedgeOf(move) is not (>= 0 and var hedge))
        {
            base.Show(before, move, after, end);
            return;
        }
        PlayNewSound("pvr_mufangkuaixuanzhuan");
        float from = -90 * garden.TurnsOf(before, hedge);
        Tween.Start(blockRotationBtns[hedge], TurnSeconds, () => t => blockRotationBtns[hedge].Rotation = from - 90 * move.Site * t).Then(() =>
        {
            Look(after);
            end();
        });
    }

    /// <summary>Cells are numbered from the upper left, row by row. A state holds the cell of each worm, then the rotation of each hedge.</summary>
    /// <param name="across">For each hedge, row by row: 1 if a path leads to the next one on its right.</param>
    /// <param name="down">For each hedge, row by row: 1 if a path leads to the next one below.</param>
    /// <param name="beds">The columns where a worm can wait below the last hedge.</param>
    /// <param name="hedges">The type of each hedge: 0 has one gap, 1 has two gaps at a corner, 2 has two opposite gaps.</param>
    /// <param name="turns">The quarter turns of each hedge at the start, anticlockwise.</param>
    /// <param name="walks">The solution: a worm, then the hedges on its way to its lantern or to a place where it waits.</param>
    public sealed class Garden(int[] across, int[] down, int[] beds, int[] hedges, int[] turns, int[] worms, int[] lanterns, int[][] walks)
        : Sites(Paths(across, down, beds, lanterns), worms)
    {
        public const int Columns = 15, Rows = 8;
        const int Quarters = 1000;              // added to turns, so that they differ from cells

        static readonly int[] sides = [-Columns, -1, Columns, 1];     // up, left, down, right
        static readonly int[][] gaps = [[0], [0, 3], [1, 3]];

        public override Numbers Start { get; } = new([.. worms, .. turns.Select(turn => Quarters + turn)]);

        public int TurnsOf(Numbers state, int hedge) => state[Pieces + hedge] - Quarters;
        public int HedgeOf((int Piece, int Site) move) => move.Piece - Pieces;

        /// <summary>A move that turns a hedge by a quarter, or back (-1). Only players turn hedges back; the search manages without.</summary>
        public (int Piece, int Site) Turn(int hedge, int way = 1) => (Pieces + hedge, way);

        /// <summary>The hedges form seven columns and three rows, with one cell between them.</summary>
        public static int CellOf(int hedge) => (hedge / 7 * 2 + 2) * Columns + hedge % 7 * 2 + 1;

        /// <summary>The hedge at the left end of a path to the right. Each row of hedges has six such paths.</summary>
        static int LeftOf(int path) => path / 6 * 7 + path % 6;

        static int[][] Paths(int[] across, int[] down, int[] beds, int[] lanterns) =>
        [
            .. across.Index().Where(path => path.Item > 0).Select(path => CellOf(LeftOf(path.Index))).Select(cell => new[] { cell, cell + 1, cell + 2 }),
            .. down.Index().Where(path => path.Item > 0).Select(path => CellOf(path.Index)).Select(cell => new[] { cell, cell + Columns, cell + 2 * Columns }),
            .. beds.Select(column => new[] { CellOf(14 + column), CellOf(14 + column) + Columns }),
            .. lanterns.Select(cell => new[] { cell, cell + Columns, cell + 2 * Columns }),
        ];

        public override IEnumerable<(int Piece, int Site)> Moves(Numbers state) =>
            base.Moves(state).Concat(Enumerable.Range(0, hedges.Length).Where(hedge => !Beside(state, hedge).Any()).Select(hedge => Turn(hedge)));

        public override bool Can(Numbers state, (int Piece, int Site) move) => Moves(state).Contains(HedgeOf(move) is >= 0 and var hedge ? Turn(hedge) : move);

        public override Numbers Apply(Numbers state, (int Piece, int Site) move) =>
            HedgeOf(move) is >= 0 and var hedge ? state.With((move.Piece, Quarters + (TurnsOf(state, hedge) + move.Site + 4) % 4)) : base.Apply(state, move);

        public override bool Solved(Numbers state) => lanterns.Index().All(lantern => state[lantern.Index] == lantern.Item);

        protected override bool CanPass(Numbers state, int piece, int from, int to)
        {
            if (!HasGap(state, from, to) || !HasGap(state, to, from)) return false;
            int lantern = Array.IndexOf(lanterns, to);
            return (lantern < 0 || lantern == piece) && !Met(state, piece, from, to).Any();
        }

        /// <summary>The worms that block a step. Worms keep one cell apart, both straight ahead and around the next corner.</summary>
        IEnumerable<int> Met(Numbers state, int piece, int from, int to)
        {
            int ahead = to + to - from, aside = Math.Abs(to - from) == 1 ? Columns : 1;
            return Enumerable.Range(0, Pieces).Where(worm => worm != piece && (state[worm] == ahead || Math.Abs(state[worm] - ahead) == aside));
        }

        /// <summary>The worms that block the open paths of a worm.</summary>
        public IEnumerable<int> Ahead(Numbers state, int piece) =>
            from to in NeighboursOf(state[piece])
            where HasGap(state, state[piece], to) && HasGap(state, to, state[piece])
            from worm in Met(state, piece, state[piece], to)
            select worm;

        /// <summary>The worms on the paths beside a hedge.</summary>
        public IEnumerable<int> Beside(Numbers state, int hedge) => sides.Select(side => state.IndexOf(CellOf(hedge) + side)).Where(worm => worm >= 0);

        /// <summary>The hedge on a cell, or -1.</summary>
        public static int HedgeAt(int cell)
        {
            int x = cell % Columns - 1, y = cell / Columns - 2;
            return x % 2 == 0 && y is (0 or 2 or 4) ? y / 2 * 7 + x / 2 : -1;
        }

        bool HasGap(Numbers state, int cell, int toward)
        {
            int hedge = HedgeAt(cell);
            if (hedge < 0) return true;
            int side = Array.IndexOf(sides, toward - cell);
            return gaps[hedges[hedge]].Contains((side - TurnsOf(state, hedge) + 4) % 4);
        }

        /// <summary>The solution: the walks, with the turns that open their paths.</summary>
        public List<(int Piece, int Site)> Solve()
        {
            var moves = new List<(int, int)>();
            var state = Start;
            foreach (int[] walk in walks)
                foreach (int next in walk.Skip(1))
                {
                    int worm = walk[0], here = state[worm], between = (here + next) / 2;
                    OpenToward(here, between);
                    OpenToward(next, between);
                    Do((worm, next));
                }
            return moves;

            void OpenToward(int cell, int side)
            {
                while (!HasGap(state, cell, side)) Do(Turn(HedgeAt(cell)));
            }

            void Do((int Piece, int Site) move)
            {
                moves.Add(move);
                state = Apply(state, move);
            }
        }
    }
}
