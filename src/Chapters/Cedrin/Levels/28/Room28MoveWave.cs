/// <summary>Two ribbons in the wind of a horn: the player's call, and the answer of the echo.
/// One stop makes the waves of the call higher, the other one makes them closer. Both ribbons must look the same, in three rounds.</summary>
/// <param name="keep">Called with the number of finished rounds.</param>
sealed class Room28MoveWave(RoomPart part, int[] heights, int[] closeness, Action<int> keep)
    : PuzzleGame<(int Round, int High, int Close), int>(part, new Room28MoveWave.Tuning(heights, closeness))
{
    const int Steps = 5;
    const double TurnSeconds = .3, Rest = .9;

    ClickButton[] btns; SceneObject[] stops, calls, answers, knots; // calls: by height, then by closeness of the waves

    bool isBlown;       // the stops are in place and the ribbons fly

    protected override void Init() => btns.WhenPressed(Act);

    /// <summary>Continues with the round that the player had reached.</summary>
    public void Resume(int round)
    {
        Now = (round, 0, 0);
        Draw(Now);
    }

    protected override Gesture GestureOf(int stop) => btns[stop];

    protected override void Draw((int Round, int High, int Close) state)
    {
        bool isDone = state.Round == heights.Length;
        calls.Only(isDone || !isBlown ? -1 : state.High * Steps + state.Close);
        answers.Only(isDone || !isBlown ? -1 : state.Round);
        for (int i = 0; i < knots.Length; i++) knots[i].Visible = i < state.Round;
        (stops[0].Rotation, stops[1].Rotation) = (state.High * 360 / Steps, state.Close * 360 / Steps);
    }

    protected override void Show((int Round, int High, int Close) before, int stop, (int Round, int High, int Close) after, Action end)
    {
        bool isAlike = after.Round > before.Round;
        if (isAlike) keep(after.Round);
        Draw(isAlike ? (before.Round, heights[before.Round], closeness[before.Round]) : after);
        if (isAlike) PlayNewSound("pvr_pipeizhengque");
        After(isAlike ? Rest : TurnSeconds, () =>
        {
            Draw(after);
            end();
        });
    }

    protected override void Begin()
    {
        isBlown = true;
        base.Begin();
    }

    protected override (int Round, int High, int Close) Again() => (Now.Round, 0, 0);

    sealed class Tuning(int[] heights, int[] closeness) : Rules<(int Round, int High, int Close), int>
    {
        public override (int Round, int High, int Close) Start => (0, 0, 0);
        public override IEnumerable<int> Moves((int Round, int High, int Close) state) => Solved(state) ? [] : [0, 1];
        public override bool Solved((int Round, int High, int Close) state) => state.Round == heights.Length;

        public override (int Round, int High, int Close) Apply((int Round, int High, int Close) state, int stop)
        {
            var turned = stop == 0 ? state with { High = (state.High + 1) % Steps } : state with { Close = (state.Close + 1) % Steps };
            return turned.High == heights[state.Round] && turned.Close == closeness[state.Round] ? (state.Round + 1, 0, 0) : turned;
        }
    }
}
