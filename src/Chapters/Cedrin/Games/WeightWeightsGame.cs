using System.Numerics;

/// <summary>Weights and a pan with three seats. Each dot on the pan moves the pointer, or the beam, a little further.
/// It must reach the right position.</summary>
/// <param name="dots">The dots on each weight.</param>
/// <param name="target">The number of dots that belong on the pan.</param>
/// <param name="degreesPerDot">How far the pointer turns for each dot.</param>
/// <param name="dropsWrong">Three weights with the wrong total go back by themselves.</param>
sealed class WeightWeightsGame(RoomPart part, int[] dots, int target = 16, float degreesPerDot = 18, float sinkPerDot = 1.2f, bool dropsWrong = false)
    : PuzzleGame<Numbers, int>(part, new WeightWeightsGame.Pan(dots, target, dropsWrong))
{
    const int Seats = 3, Free = -1;
    const float SeatWidth = 128, Above = 60;
    const double MoveSeconds = .7, LookSeconds = .5;

    ClickButton[] weights; SceneObject pan, zhizhen; SceneObject? otherPan;

    protected override void Init() => weights.WhenPressed(Act);

    protected override Gesture GestureOf(int weight) => weights[weight];

    protected override void Sound(int weight) { } // Show plays the sounds, because weights that go back were put down first

    protected override void Draw(Numbers state) => Draw(state, state, 1);

    protected override void Show(Numbers before, int weight, Numbers after, Action end)
    {
        var laid = Pan.Lay(before, weight);
        Carry(before, laid, before[weight] == Free ? "morlo_chengdown" : "morlo_chengup", () =>
        {
            if (laid.Equals(after)) end();
            else After(LookSeconds, () => Carry(laid, after, "morlo_chengup", end));
        });
    }

    void Carry(Numbers before, Numbers after, string sound, Action end)
    {
        PlayNewSound(sound);
        Tween.Start(this, MoveSeconds, () => t => Draw(before, after, t)).Then(end);
    }

    void Draw(Numbers before, Numbers after, float t)
    {
        float from = Total(before), total = from + (Total(after) - from) * t;
        zhizhen.Rotation = degreesPerDot * total;
        pan.Position = pan.Home + new Vector2(0, sinkPerDot * total);
        otherPan?.Position = otherPan.Home - new Vector2(0, sinkPerDot * total);
        for (int i = 0; i < weights.Length; i++)
        {
            Vector2 start = PlaceOf(i, before[i]), way = PlaceOf(i, after[i]) - start;
            weights[i].Position = start + way * t - new Vector2(0, way == default ? 0 : Above * MathF.Sin(t * MathF.PI));
        }
    }

    Vector2 PlaceOf(int weight, int seat) => seat == Free ? weights[weight].Home : pan.Position + new Vector2((seat - 1) * SeatWidth, -8);

    float Total(Numbers state) => Pan.Total(state, dots);

    /// <summary>The state holds the seat of each weight, or Free for a weight beside the scale.</summary>
    sealed class Pan(int[] dots, int target, bool dropsWrong) : Rules<Numbers, int>
    {
        public static int Total(Numbers state, int[] dots) => state.Select((seat, weight) => seat == Free ? 0 : dots[weight]).Sum();

        public override Numbers Start { get; } = new([.. dots.Select(_ => Free)]);

        public override IEnumerable<int> Moves(Numbers state)
        {
            bool isFull = FreeSeat(state) == Seats;
            return Enumerable.Range(0, dots.Length).Where(weight => state[weight] != Free || !isFull);
        }

        public static Numbers Lay(Numbers state, int weight) => state.With((weight, state[weight] == Free ? FreeSeat(state) : Free));

        public override Numbers Apply(Numbers state, int weight)
        {
            var laid = Lay(state, weight);
            bool goBack = dropsWrong && FreeSeat(laid) == Seats && !Solved(laid);
            return goBack ? Start : laid;
        }

        public override bool Solved(Numbers state) => Total(state, dots) == target;

        static int FreeSeat(Numbers state) => Enumerable.Range(0, Seats + 1).First(seat => state.IndexOf(seat) < 0);
    }
}
