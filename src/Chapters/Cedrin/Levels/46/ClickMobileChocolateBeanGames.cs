/// <summary>Three slides move back and forth over five stops.
/// A press moves one slide by one stop, and the next slide by as many stops as the cord between them has knots.</summary>
/// <param name="stops">The right stop for each slide.</param>
sealed class ClickMobileChocolateBeanGames(RoomPart part, int[] stops) : PuzzleGame<Numbers, int>(part, new ClickMobileChocolateBeanGames.Tracks(stops))
{
    const int Last = 4, There = 2 * Last;      // the last stop, and the steps there and back
    const float Apart = 100;
    const double StepSeconds = .2;

    static readonly int[][] links = [[1, 2, 0], [0, 1, 3], [4, 0, 1]];

    ClickButton[] slides; SceneObject[] ways;

    protected override void Init() => slides.WhenPressed(Act);

    protected override Gesture GestureOf(int slide) => slides[slide];

    protected override void Sound(int slide) => PlayNewSound("tnf_gunzhuyidong");

    protected override void Draw(Numbers state)
    {
        for (int i = 0; i < slides.Length; i++) Place(i, state[i]);
    }

    protected override void Show(Numbers before, int slide, Numbers after, Action end)
    {
        int steps = links[slide].Max();
        Tween.Start(this, steps * StepSeconds, () => t =>
        {
            for (int i = 0; i < slides.Length; i++) Place(i, before[i] + Math.Min(links[slide][i], t * steps));
        }).Then(() =>
        {
            Draw(after);
            end();
        });
    }

    void Place(int slide, float steps)
    {
        slides[slide].Position = slides[slide].Home with { X = slides[slide].Home.X + Apart * StopAt(steps) };
        ways[slide].Rotation = steps % There < Last ? 0 : 180;
    }

    static float StopAt(float steps) => Last - MathF.Abs(steps % There - Last);

    sealed class Tracks(int[] stops) : Rules<Numbers, int>
    {
        readonly Counters steps = new(new int[stops.Length], new int[stops.Length], There, links);

        public override Numbers Start => steps.Start;
        public override IEnumerable<int> Moves(Numbers state) => steps.Moves(state);
        public override Numbers Apply(Numbers state, int slide) => steps.Apply(state, slide);
        public override bool Solved(Numbers state) => !state.Where((value, i) => StopAt(value) != stops[i]).Any();
    }
}
