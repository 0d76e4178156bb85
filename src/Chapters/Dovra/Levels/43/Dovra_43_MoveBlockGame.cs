using System.Numerics;

/// <summary>Glow-worms in a garden of round hedges. A worm goes where the gaps meet; a hedge turns by a quarter, to and fro, unless a worm sits beside it. Each worm must come to its own lantern.</summary>
sealed class Dovra_43_MoveBlockGame(RoomPart part, Dovra_43_MoveBlockGame.Garden garden) : SlidingGame(part, garden)
{
    const int WormSize = 36;
    const double TurnSeconds = .25;

    ClickButton[] snakes, blockRotationBtns;

    protected override void Init()
    {
        (Pace, HasWinSound) = (.1, false);      // the sign is heard to light up
        Slide(snakes, new GameBoard(snakes[0], Garden.Columns, Garden.Rows).Places.Take(garden.Count), [WormSize], "leaves", tap: worm => TurnUnder(worm));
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

    /// <summary>A tap on a worm is meant for the hedge in which it sits.</summary>
    void TurnUnder(int worm, int way = 1)
    {
        if (Garden.HedgeAt(Now[worm]) is >= 0 and var hedge) Turn(hedge, way);
        else snakes[worm].Shake();
    }

    /// <summary>It was pulled in vain along an open path: whoever it would meet there shakes its head.</summary>
    void Meet(int worm)
    {
        if (IsMoving || Vector2.Distance(Finger.instance.Position, Finger.instance.Start) < Touch.Slip) return;
        foreach (int other in garden.Ahead(Now, worm)) snakes[other].Shake();
    }

    /// <summary>A worm beside the hedge holds it, and shakes its head.</summary>
    void Turn(int hedge, int way = 1)
    {
        foreach (int worm in garden.Beside(Now, hedge)) snakes[worm].Shake();
        Act(garden.Turn(hedge, way));
    }

    protected override Gesture GestureOf((int Piece, int Site) move) => garden.HedgeOf(move) is >= 0 and var hedge ? blockRotationBtns[hedge] : base.GestureOf(move);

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

    /// <summary>The garden's cells are counted from the upper left, row by row. After the worms a board holds how each hedge is turned.</summary>
    /// <param name="across">Whether a path leads from a hedge to the next on its right, row by row.</param>
    /// <param name="down">Whether a path leads from a hedge to the next below it, row by row.</param>
    /// <param name="beds">The columns of hedges under which a worm can wait.</param>
    /// <param name="hedges">What each hedge is: 0 open at one side, 1 at two sides that meet, 2 at two opposite ones.</param>
    /// <param name="turns">By how many quarters each is turned at first, against the clock.</param>
    /// <param name="walks">A way to win: a worm, and the hedges through which it goes up to its lantern or to where it waits.</param>
    public sealed class Garden(int[] across, int[] down, int[] beds, int[] hedges, int[] turns, int[] worms, int[] lanterns, int[][] walks)
        : Sites(Paths(across, down, beds, lanterns), worms), IRules<Numbers, (int Piece, int Site)>
    {
        public const int Columns = 15, Rows = 8;
        const int Quarters = 1000;              // a turn is told apart from a cell

        static readonly int[] sides = [-Columns, -1, Columns, 1];     // up, left, down, right
        static readonly int[][] gaps = [[0], [0, 3], [1, 3]];

        public override Numbers Start { get; } = new([.. worms, .. turns.Select(turn => Quarters + turn)]);

        public int TurnsOf(Numbers state, int hedge) => state[Pieces + hedge] - Quarters;
        public int HedgeOf((int Piece, int Site) move) => move.Piece - Pieces;

        /// <summary>A quarter on, or back (-1): only players turn one back, a search gets there by turns on alone.</summary>
        public (int Piece, int Site) Turn(int hedge, int way = 1) => (Pieces + hedge, way);

        /// <summary>The hedges stand in seven columns and three rows, with a cell between them.</summary>
        public static int CellOf(int hedge) => (hedge / 7 * 2 + 2) * Columns + hedge % 7 * 2 + 1;

        static int[][] Paths(int[] across, int[] down, int[] beds, int[] lanterns) =>
        [
            .. across.Index().Where(path => path.Item > 0).Select(path => CellOf(path.Index / 6 * 7 + path.Index % 6)).Select(cell => new[] { cell, cell + 1, cell + 2 }),
            .. down.Index().Where(path => path.Item > 0).Select(path => CellOf(path.Index)).Select(cell => new[] { cell, cell + Columns, cell + 2 * Columns }),
            .. beds.Select(column => new[] { CellOf(14 + column), CellOf(14 + column) + Columns }),
            .. lanterns.Select(cell => new[] { cell, cell + Columns, cell + 2 * Columns }),
        ];

        public override IEnumerable<(int Piece, int Site)> Moves(Numbers state) =>
            base.Moves(state).Concat(Enumerable.Range(0, hedges.Length).Where(hedge => !Beside(state, hedge).Any()).Select(hedge => Turn(hedge)));

        public bool Can(Numbers state, (int Piece, int Site) move) => Moves(state).Contains(HedgeOf(move) is >= 0 and var hedge ? Turn(hedge) : move);

        public override Numbers Apply(Numbers state, (int Piece, int Site) move) =>
            HedgeOf(move) is >= 0 and var hedge ? state.With((move.Piece, Quarters + (TurnsOf(state, hedge) + move.Site + 4) % 4)) : base.Apply(state, move);

        public override bool Solved(Numbers state) => lanterns.Index().All(lantern => state[lantern.Index] == lantern.Item);

        protected override bool IsOpen(Numbers state, int piece, int from, int to) =>
            HasGap(state, from, to) && HasGap(state, to, from) && Array.IndexOf(lanterns, to) is var lantern && (lantern < 0 || lantern == piece) && !Met(state, piece, from, to).Any();

        /// <summary>Worms keep a cell between their heads: those that sit straight ahead, or round the next corner.</summary>
        IEnumerable<int> Met(Numbers state, int piece, int from, int to)
        {
            int ahead = to + to - from, aside = Math.Abs(to - from) == 1 ? Columns : 1;
            return Enumerable.Range(0, Pieces).Where(worm => worm != piece && (state[worm] == ahead || Math.Abs(state[worm] - ahead) == aside));
        }

        /// <summary>Those that keep a worm from the paths on which its gaps open.</summary>
        public IEnumerable<int> Ahead(Numbers state, int piece) =>
            from to in NeighboursOf(state[piece])
            where HasGap(state, state[piece], to) && HasGap(state, to, state[piece])
            from worm in Met(state, piece, state[piece], to)
            select worm;

        /// <summary>The worms that sit on the paths at its sides.</summary>
        public IEnumerable<int> Beside(Numbers state, int hedge) => sides.Select(side => state.IndexOf(CellOf(hedge) + side)).Where(worm => worm >= 0);

        /// <summary>Or -1.</summary>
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

        /// <summary>The walks, with the turns that open them.</summary>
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
