using System.Numerics;

/// <summary>Frogs in tubes of water, each at one of five heights. A button moves its own frog and some others by one height.
/// At the top and at the bottom, frogs turn back.</summary>
/// <param name="start">The height of each frog at first, from 1. They all start by rising.</param>
/// <param name="goal">The height that is painted on each tube.</param>
sealed class SamplerGame(RoomPart part, int[] start, int[] goal) : PuzzleGame<Numbers, int>(part, new Tubes(start, goal))
{
    const double RiseSeconds = .2;
    const float Height = 86;

    ClickButton[] baseButtons;
    SceneObject[] samplers;     // the frogs
    SceneObject[] showLight;    // the light around the frog whose button is pressed

    protected override void Init()
    {
        baseButtons.WhenPressed(Act);
    }

    protected override Gesture GestureOf(int move) => baseButtons[move];
    protected override void Sound(int move) => PlayNewSound("wisk_30_yidon");

    protected override void Draw(Numbers state)
    {
        for (int i = 0; i < samplers.Length; i++)
        {
            samplers[i].StopTweens();
            samplers[i].Position = Place(i, state);
            showLight[i].Visible = false;
        }
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        showLight[move].Visible = true;
        for (int i = 0; i < samplers.Length; i++) if (before[i] != after[i]) samplers[i].MoveTo(Place(i, after), RiseSeconds);
        After(RiseSeconds, () =>
        {
            Draw(after);
            end();
        });
    }

    Vector2 Place(int frog, Numbers state) => samplers[frog].Home - new Vector2(0, (Tubes.HeightOf(state[frog]) - 1) * Height);

    /// <summary>A frog goes up and down again in eight steps.</summary>
    sealed class Tubes(int[] start, int[] goal) : Rules<Numbers, int>
    {
        const int Round = 8;
        static readonly int[][] links = [[1, 0, 1, 1], [1, 1, 1, 1], [0, 0, 1, 0], [0, 0, 1, 1]];

        readonly Counters steps = new([.. start.Select(height => height - 1)], goal, Round, links);

        public static int HeightOf(int step) => Math.Min(step, Round - step) + 1;

        public override Numbers Start => steps.Start;
        public override IEnumerable<int> Moves(Numbers state) => steps.Moves(state);
        public override Numbers Apply(Numbers state, int move) => steps.Apply(state, move);
        public override bool Solved(Numbers state) => state.Select(HeightOf).SequenceEqual(goal);
    }
}
