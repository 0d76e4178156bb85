/// <summary>A hand on a dial of ten hours. It jumps three back or two on, and switches the lamp where it stops. All lamps must be on.</summary>
sealed class RotateLightUpGame(RoomPart part) : PuzzleGame<Numbers, int>(part, new Hours())
{
    const int Back = -3, On = 2;
    const float Degrees = 360f / Hours.Count, DegreesPerSecond = 150;
    const double animTime = .5;

    public SceneObject centreObj;
    ClickButton leftButton, rightButton; SceneObject[] hightLights;

    protected override void Init()
    {
        WinAfter = animTime / 2;
        leftButton.clickSnd = rightButton.clickSnd = "none";
        leftButton.onDown += () => Act(Back);
        rightButton.onDown += () => Act(On);
    }

    protected override Gesture GestureOf(int jump) => jump == Back ? leftButton : rightButton;

    protected override void Sound(int jump) => PlayNewSound(jump == Back ? "morlo_mutouzhuan_man" : "morlo_mutouzhuan_kuai");

    protected override void Draw(Numbers state)
    {
        centreObj.Rotation = (Hours.HandOf(state) - (Rules.Solved(state) ? .5f : 0)) * Degrees;
        leftButton.Visible = rightButton.Visible = !Rules.Solved(state);
        for (int hour = 0; hour < Hours.Count; hour++)
        {
            hightLights[hour].Visible = Hours.Burns(state, hour);
            hightLights[hour].Alpha = 1;
        }
    }

    protected override void Show(Numbers before, int jump, Numbers after, Action end) =>
        centreObj.TurnTo(centreObj.Rotation + jump * Degrees, Math.Abs(jump) * Degrees / DegreesPerSecond).Then(() =>
        {
            int hour = Hours.HandOf(after);
            bool burns = Hours.Burns(after, hour);
            PlayNewSound(burns ? "hour.burns" : "hour.dark");
            var lamp = hightLights[hour];
            lamp.Visible = true;
            lamp.Alpha = burns ? 0 : 1;
            lamp.FadeTo(burns ? 1 : 0, animTime).Then(() =>
            {
                if (Rules.Solved(after)) centreObj.TurnTo(centreObj.Rotation - Degrees / 2, animTime / 2).Then(Rest);       // the hand turns the latch
                else Rest();
            });

            void Rest()
            {
                Draw(after);
                end();
            }
        });

    /// <summary>The hour that the hand points at. Then for each hour, clockwise from the top, 1 if its lamp is on.</summary>
    sealed class Hours : Rules<Numbers, int>
    {
        public const int Count = 10; // not a multiple of three, because jumps by three would never reach all the hours

        /// <summary>All lamps are off, so the hand must stop at each one. Jumps in a careless order soon switch a lamp off again.</summary>
        public override Numbers Start { get; } = new([.. new int[Count + 1]]);

        public static int HandOf(Numbers state) => state[0];
        public static bool Burns(Numbers state, int hour) => state[1 + hour] == 1;

        public override IEnumerable<int> Moves(Numbers state) => [Back, On];

        public override Numbers Apply(Numbers state, int jump)
        {
            int hour = (HandOf(state) + jump + Count) % Count;
            return state.With((0, hour), (1 + hour, 1 - state[1 + hour]));
        }

        public override bool Solved(Numbers state) => Enumerable.Range(0, Count).All(hour => Burns(state, hour));
    }
}
