using System.Numerics;

/// <summary>A sorting box. Its rods push rows of balls towards two buckets.
/// Each rod has a ring at its hook, which can swing to the other side of the rod and takes the ball in it along.</summary>
/// <remarks>A tin plumber works the rods. The first tap on a rod's button only brings him there.
/// His position doesn't affect the board, so it isn't part of the state.</remarks>
sealed class GameGan47 : PuzzleGame<Numbers, int>
{
    const float ButtonAway = 1.7f, BehindHook = .85f; // in cells
    const double PushSeconds = .6, SwingSeconds = .8, SecondsPerCell = .12;

    readonly Rods rods;
    ClickButton[] butMove;              // the buttons of the rods
    ClickButton butPlayer;              // the plumber
    ClickButton butTips;
    SceneObject[] tranMoveTarger;       // the rods
    SceneObject[] tranRotateTarger;     // the ring of each rod
    SceneObject[] goLight;              // the light of each rod while the plumber is there
    SceneObject[] tranQiu;              // the balls
    SceneObject[] tranTarger;           // the buckets
    SceneObject[][] spritesAll;         // each bucket with no ball, one ball, and so on
    GameBoard cells;
    int stands; // the rod that the plumber is at

    public GameGan47(RoomPart part) : this(part, new Rods()) { }

    GameGan47(RoomPart part, Rods rods) : base(part, rods)
    {
        this.rods = rods;
        Solution = [7, 3, 3, 3, 4, 4, 0, 0, 0, 4, 4, 2, 6, 2, 1, 5, 1, 1, 5, 5];
        (TipsButton, GameInfoName) = (butTips, "Dovra_47_GameInfo2");
    }

    protected override void Init()
    {
        cells = new(butPlayer, Rods.Columns, Rods.Rows);
        foreach (var (i, rod) in rods.All.Index()) butMove[i].Position = PlaceOf(rod.Bar(0)) - ButtonAway * cells.CellSize * rod.Ahead;
        foreach (var (i, bucket) in tranTarger.Index()) bucket.Position = PlaceOf(rods.Buckets[i]);
        butMove.WhenPressed(Press);
        butPlayer.clickSnd = "none";
        butPlayer.onDown += () => Act(Rods.Swing + stands);
    }

    void Press(int rod)
    {
        if (rod == stands) Act(rod);
        else if (IsOpen)
        {
            var gate = Hold();
            Walk(rod, gate.Dispose);
        }
    }

    void Walk(int rod, Action end)
    {
        stands = rod;
        goLight.Only(rod);
        PlayNewSound("yek47_AnNiu3");
        var to = PlayerAt(Now, rod);
        double seconds = Math.Max(.3, Vector2.Distance(butPlayer.Position, to) / cells.CellSize * SecondsPerCell);
        butPlayer.MoveTo(to, seconds);
        After(seconds, end);
    }

    protected override void Draw(Numbers state)
    {
        foreach (var (i, rod) in rods.All.Index())
        {
            tranMoveTarger[i].Position = PlaceOf(rod.Bar(state[i]));
            tranRotateTarger[i].Scale = rod.Mirror(Rods.SideOf(state, i));
        }
        foreach (var (i, ball) in tranQiu.Index())
        {
            int cell = state[Rods.FirstBall + i];
            ball.Visible = cell >= 0;
            if (cell >= 0) ball.Position = PlaceOf(Rods.Place(cell));
        }
        foreach (var (i, counts) in spritesAll.Index()) counts.Only(Rods.CountIn(state, i));
        goLight.Only(stands);
        butPlayer.Position = PlayerAt(state, stands);
    }

    protected override void Sound(int move) => PlayNewSound("yek47_TiQiu");

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        int i = move % Rods.Swing;
        if (i != stands) Walk(i, Go); // only happens while the solution is shown
        else Go();

        void Go()
        {
            var rod = rods.All[i];
            double seconds = move < Rods.Swing ? PushSeconds : SwingSeconds;
            tranMoveTarger[i].MoveTo(PlaceOf(rod.Bar(after[i])), seconds);
            var (from, to) = (rod.Mirror(Rods.SideOf(before, i)), rod.Mirror(Rods.SideOf(after, i)));
            if (from != to) Tween.Start(tranRotateTarger[i], seconds, () => t => tranRotateTarger[i].Scale = Vector2.Lerp(from, to, t));
            foreach (var (k, ball) in tranQiu.Index())
                if (before[Rods.FirstBall + k] is var cell && after[Rods.FirstBall + k] is var next && cell != next)
                    ball.MoveTo(PlaceOf(next >= 0 ? Rods.Place(next) : rods.Buckets[-1 - next]), seconds);
            butPlayer.MoveTo(PlayerAt(after, i), seconds);
            After(seconds + Clock.Frame, () =>
            {
                if (Rods.InBuckets(after) > Rods.InBuckets(before)) PlayNewSound("yek47_JinQiu");
                Draw(after);
                end();
            });
        }
    }

    protected override void Refuse(int move)
    {
        PlayNewSound("ui.no");
        butPlayer.Shake();
    }

    public override void ResetAll(bool isInstant)
    {
        stands = 0;
        base.ResetAll(isInstant);
    }

    protected override Gesture GestureOf(int move) => move < Rods.Swing ? butMove[move] : butPlayer;

    /// <summary>Includes the taps that only bring the plumber to a rod.</summary>
    public override IEnumerable<Gesture> SolvingGestures
    {
        get
        {
            int at = stands;
            if (!Now.Equals(Rules.Start))
            {
                yield return ResetButton!;
                at = 0;
            }
            foreach (int move in Moves)
            {
                if (move % Rods.Swing != at) yield return butMove[at = move % Rods.Swing];
                yield return GestureOf(move);
            }
        }
    }

    Vector2 PlaceOf(Vector2 cell) => cells.At(cell.X, cell.Y);

    /// <summary>The plumber stands behind the ring, so that he doesn't hide the ball in it.</summary>
    Vector2 PlayerAt(Numbers state, int rod) =>
        PlaceOf(Rods.Place(rods.HookOf(state, rod)) - BehindHook * rods.All[rod].Ahead);

    /// <summary>One rod. Its hook starts at <paramref name="From"/> and can be pushed by up to <paramref name="Reach"/> cells.</summary>
    /// <param name="Stands">True if the rod is vertical: it lies on the column <paramref name="Line"/>, with its hook one column beside it.
    /// False if it is horizontal: it lies below the row <paramref name="Line"/>.</param>
    sealed record Rod(bool Stands, int Line, int From, int Way, int Reach)
    {
        public Vector2 Ahead => Stands ? new(0, Way) : new(Way, 0);
        public Vector2 Bar(int pushes) => Stands ? new(Line, From + Way * pushes) : new(From + Way * pushes, Line + .5f);
        public Vector2 Mirror(int side) => Stands ? new(side, 1) : new(1, side);

        public (int X, int Y) Hook(int pushes, int side) =>
            Stands ? (Line + side, From + Way * pushes) : (From + Way * pushes, side > 0 ? Line : Line + 1);
    }

    /// <summary>The rules of the box. A state holds the pushes of each rod, then 1 for each ring that has swung over, then the cell of each ball.
    /// A ball in bucket b has -1 - b instead.</summary>
    sealed class Rods : Rules<Numbers, int>
    {
        /// <summary>Lower moves push a rod, the others swing its ring.</summary>
        public const int Swing = 4;
        public const int FirstBall = 2 * Swing;
        public const int Columns = 11, Rows = 6;
        const int InBucket = 3;

        public Rod[] All { get; } = [new(false, 1, 1, 1, 3), new(true, 9, 2, 1, 3), new(false, 3, 6, 1, 2), new(true, 2, 5, -1, 3)];
        public Vector2[] Buckets { get; } = [new(4, 1), new(8, 5)];

        public override Numbers Start { get; } = new([0, 0, 0, 0, 0, 0, 0, 0, Cell(2, 1), Cell(4, 2), Cell(3, 5), Cell(10, 5), Cell(8, 3), Cell(6, 3)]);

        public static Vector2 Place(int cell) => new(cell % Columns, cell / Columns);
        public static int SideOf(Numbers state, int rod) => state[Swing + rod] == 0 ? 1 : -1;
        public static int InBuckets(Numbers state) => state.Skip(FirstBall).Count(cell => cell < 0);
        public static int CountIn(Numbers state, int bucket) => state.Skip(FirstBall).Count(cell => cell == -1 - bucket);

        public int HookOf(Numbers state, int rod) => All[rod].Hook(state[rod], SideOf(state, rod)) is var (x, y) ? Cell(x, y) : 0;

        public override IEnumerable<int> Moves(Numbers state) => Enumerable.Range(0, 2 * Swing).Where(move => After(state, move) != null);
        public override Numbers Apply(Numbers state, int move) => After(state, move)!;
        public override bool Solved(Numbers state) => InBuckets(state) == Buckets.Length * InBucket;
        public override Numbers Alike(Numbers state) => new([.. state.Take(FirstBall), .. state.Skip(FirstBall).Order()]);

        Numbers? After(Numbers state, int move) => move < Swing ? Pushed(state, move) : Swung(state, move - Swing);

        /// <summary>Moves the ball in the ring by one cell, together with the unbroken row in front of it.
        /// A row that is longer than the rod's remaining way can't be pushed.</summary>
        Numbers? Pushed(Numbers state, int i)
        {
            var rod = All[i];
            int left = rod.Reach - state[i];
            var (x, y) = rod.Hook(state[i], SideOf(state, i));
            var (right, down) = ((int)rod.Ahead.X, (int)rod.Ahead.Y);
            int[] after = [.. state];
            int row = 0;
            for (; BallAt(state, x, y) is >= 0 and var ball; row++)
            {
                (x, y) = (x + right, y + down);
                if (!IsInside(x, y)) return null;
                after[ball] = Landed(state, x, y);
            }
            if (left == 0 || row > left) return null;
            after[i]++;
            return new(after);
        }

        Numbers? Swung(Numbers state, int i)
        {
            var (x, y) = All[i].Hook(state[i], SideOf(state, i));
            var (toX, toY) = All[i].Hook(state[i], -SideOf(state, i));
            if (!IsInside(toX, toY)) return null;
            int[] after = [.. state];
            if (BallAt(state, x, y) is >= 0 and var ball)
            {
                if (BallAt(state, toX, toY) >= 0) return null;
                after[ball] = Landed(state, toX, toY);
            }
            after[Swing + i] = 1 - after[Swing + i];
            return new(after);
        }

        static int BallAt(Numbers state, int x, int y)
        {
            for (int i = FirstBall; i < state.Count; i++) if (state[i] == Cell(x, y)) return i;
            return -1;
        }

        /// <summary>The cell or bucket where a ball lands. It stays on top of a full bucket.</summary>
        int Landed(Numbers state, int x, int y) =>
            Array.IndexOf(Buckets, new(x, y)) is >= 0 and var bucket && CountIn(state, bucket) < InBucket ? -1 - bucket : Cell(x, y);

        static bool IsInside(int x, int y) => x is >= 0 and < Columns && y is >= 0 and < Rows;
        static int Cell(int x, int y) => x + y * Columns;
    }
}
