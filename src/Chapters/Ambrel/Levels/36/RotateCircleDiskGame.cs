using System.Numerics;

/// <summary>A disc with paths. The player turns it by a quarter, and all marbles roll down as far as they can. The golden one must stop in the ring.</summary>
sealed class RotateCircleDiskGame : PuzzleGame<Numbers, int>
{
    const float Speed = 700;
    const double TurnSeconds = .5;

    ClickButton clickBtn0, clickBtn1;
    SceneObject circleDisk;
    SceneObject[] BallArr;
    GameBoard sites;

    public RotateCircleDiskGame(RoomPart part) : base(part, new Paths()) => Pace = .3;

    protected override void Init()
    {
        sites = new(BallArr[0], Paths.Side, Paths.Side);
        new[] { clickBtn0, clickBtn1 }.WhenPressed(button => Act(button == 0 ? 1 : -1));
    }

    protected override Gesture GestureOf(int quarter) => quarter > 0 ? clickBtn0 : clickBtn1;

    protected override void Sound(int quarter) => PlayNewSound("wood.turn");

    protected override void Draw(Numbers state)
    {
        circleDisk.Rotation = 90 * state[Paths.Turn];
        foreach (var (i, ball) in BallArr.Index()) ball.Position = sites[state[i]];
    }

    protected override void Show(Numbers before, int quarter, Numbers after, Action end) => Routine.Start(this, async routine =>
    {
        await routine.End(circleDisk.TurnBy(90 * quarter, TurnSeconds));
        float longest = BallArr.Index().Max(ball => Vector2.Distance(ball.Item.Position, sites[after[ball.Index]]));
        if (longest > 0)
        {
            PlayNewSound("tavu_danzhugundong");
            foreach (var (i, ball) in BallArr.Index()) ball.MoveTo(sites[after[i]], Vector2.Distance(ball.Position, sites[after[i]]) / Speed).Ease(Ease.In);
            await routine.Seconds(longest / Speed);
        }
        Draw(after);
        end();
    });

    /// <summary>Where the four marbles are, and how many quarters the disc is turned. A move is a quarter turn to the right or left.</summary>
    sealed class Paths : Rules<Numbers, int>
    {
        public const int Side = 5, Golden = 2, Turn = 4;

        // The next place in the direction in which marbles fall, after none to three quarter turns: down, right, up and left on the disc.
        static readonly int[] ways = [Side, 1, -Side, -1];

        public override Numbers Start { get; } = new([.. Ambrel_36_2_0.marbles, 0]);

        public override IEnumerable<int> Moves(Numbers state) => [1, -1];

        public override bool Solved(Numbers state) => state[Golden] == Ambrel_36_2_0.ring;

        public override Numbers Apply(Numbers state, int quarter)
        {
            int turn = (state[Turn] + quarter + ways.Length) % ways.Length, way = ways[turn];
            int[] sites = [.. state.Take(Turn)];
            foreach (int ball in Enumerable.Range(0, sites.Length).OrderByDescending(ball => sites[ball] * way).ToList())     // the lowest first
                while (LeadsOn(sites[ball], way) && !sites.Contains(sites[ball] + way)) sites[ball] += way;
            return new([.. sites, turn]);
        }

        static bool LeadsOn(int site, int way)
        {
            int first = Math.Min(site, site + way), row = first / Side, column = first % Side;
            return Math.Abs(way) == 1
                ? first >= 0 && column < Side - 1 && Ambrel_36_2_0.across[row * (Side - 1) + column] == 1
                : first >= 0 && row < Side - 1 && Ambrel_36_2_0.down[first] == 1;
        }
    }
}
