/// <summary>Bellows move a light down its tube and up again, mark by mark. When it is at the bottom, a tap opens, and a second light moves with it.
/// Both must stop in the ring.</summary>
sealed class LandingLights(RoomPart part) : PuzzleGame<LandingLights.Lights, int>(part, new LandingLights.Tubes())
{
    const int Top = 4, Ring = 3;
    const float Lowest = 160, Apart = 80;
    const double RiseSeconds = .25;

    ClickButton OpenBtn1; SceneObject[] lights, taps; Anim aniPump;

    /// <param name="AreJoined">True once the tap between the tubes is open.</param>
    public readonly record struct Lights(int First, int Second, bool FirstRises, bool SecondRises, bool AreJoined);

    protected override void Init()
    {
        HasWinSound = false;        // the lights blaze up instead
        OpenBtn1.onDown += () => Act(0);
    }

    protected override Gesture GestureOf(int press) => OpenBtn1;

    protected override void Sound(int press) => PlayNewSound("pump.light");

    protected override void Draw(Lights state)
    {
        lights[0].Visible = HasStarted;
        lights[1].Visible = state.AreJoined;
        taps.Only(state.AreJoined ? 1 : 0);
        Place(state.First, state.Second);
    }

    protected override void Show(Lights before, int press, Lights after, Action end) =>
        Tween.Start(this, RiseSeconds, () => t =>
        {
            aniPump.Pose(t);
            Place(before.First + (after.First - before.First) * t, before.Second + (after.Second - before.Second) * t);
        }).Then(() =>
        {
            if (after.AreJoined && !before.AreJoined) PlayNewSound("tnf_zhuandeng");
            Draw(after);
            end();
        });

    void Place(float first, float second)
    {
        lights[0].Position = lights[0].Home with { Y = Lowest - Apart * first };
        lights[1].Position = lights[1].Home with { Y = Lowest - Apart * second };
    }

    public sealed class Tubes : Rules<Lights, int>
    {
        public override Lights Start => new(Top, 0, false, true, false);
        public override IEnumerable<int> Moves(Lights state) => [0];

        public override Lights Apply(Lights state, int press)
        {
            var (first, firstRises) = Next(state.First, state.FirstRises);
            var (second, secondRises) = state.AreJoined ? Next(state.Second, state.SecondRises) : (state.Second, state.SecondRises);
            return new(first, second, firstRises, secondRises, state.AreJoined || firstRises);
        }

        public override bool Solved(Lights state) => state is { AreJoined: true, First: Ring, Second: Ring };

        static (int Mark, bool Rises) Next(int mark, bool rises)
        {
            mark += rises ? 1 : -1;
            return (mark, mark == 0 || mark < Top && rises);
        }
    }
}
