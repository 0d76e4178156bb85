/// <summary>The hob runs home with his candle from window to window, three times, and farther each time. The player presses the windows in the same order.
/// After a mistake he runs again.</summary>
sealed class MemoryClickPassWord2(RoomPart part) : PuzzleGame<(int Round, int Right), int>(part, new MemoryClickPassWord2.WaysHome(allAnswer1))
{
    const double StepSeconds = .1, StartRest = .4, PassedRest = 1.1, WrongRest = 1.2, BlinkSeconds = .6;

    static readonly int[][] allAnswer1 =        // Windows are numbered row by row, six in each. Every step goes to a neighbouring window.
    [
        [7, 1, 2, 8, 14, 15, 21, 22, 28, 29],
        [12, 18, 19, 13, 7, 8, 9, 15, 21, 22, 23, 29],
        [1, 0, 6, 12, 13, 7, 8, 2, 3, 4, 10, 9, 15, 21, 20, 26, 27, 28, 29],
    ];

    ClickButton[] clickBtnArr; SceneObject[] lights, spriteObj, dengLiang, dengHong;    // spriteObj: the runner, and the glow behind him

    Routine? run;
    bool isRunning;     // false as soon as he is home, even if the glow behind him is still fading

    protected override void Init()
    {
        clickBtnArr.WhenPressed(window =>
        {
            if (!isRunning)
            {
                run?.Stop();
                spriteObj.Only(-1);
                Act(window);
            }
            else if (IsOn) PlayNewSound("wood.tap");
        });
        spriteObj.Only(-1);
        dengHong.Only(-1);
        Pace = .2;
    }

    /// <summary>The hob runs the way of this round.</summary>
    public void SetWayTips1() => RunHome(StartRest);

    void RunHome(double rest)
    {
        if (!IsOn) return;
        run?.Stop();
        isRunning = true;
        run = Routine.Start(this, async routine =>
        {
            await routine.Seconds(rest);
            Draw(Now);
            int[] way = allAnswer1[Now.Round];
            PlayNewSound(Now.Round == 2 ? "cedrin_17_paoma3" : "cedrin_17_paomadeng");
            for (int step = 0; step < way.Length + spriteObj.Length; step++)
            {
                if (step == way.Length) isRunning = false;
                foreach (var (behind, light) in spriteObj.Index())
                {
                    light.Visible = step - behind >= 0 && step - behind < way.Length;
                    if (light.Visible) light.Position = clickBtnArr[way[step - behind]].Position;
                }
                if (step < way.Length && step % 2 == 0) PlayNewSound("hob.steps");     // the sound has two steps
                await routine.Seconds(StepSeconds);
            }
        });
    }

    protected override Gesture GestureOf(int window) => new(clickBtnArr[window]) { When = () => IsOpen && !isRunning };

    protected override void Sound(int window) => PlayNewSound("cedrin_17_paomadianji");

    protected override void Draw((int Round, int Right) state)
    {
        int[] lit = state.Round == allAnswer1.Length ? allAnswer1[^1] : allAnswer1[state.Round][..state.Right];
        foreach (var (window, light) in lights.Index()) light.Visible = lit.Contains(window);
        foreach (var (round, lamp) in dengLiang.Index()) lamp.Visible = round < state.Round;
    }

    protected override void Show((int Round, int Right) before, int window, (int Round, int Right) after, Action end)
    {
        if (before.Right == 0) Draw(before);
        lights[window].Visible = after.Round > before.Round || after.Right > 0;     // a wrong window stays dark
        if (after.Round > before.Round)
        {
            dengLiang[before.Round].Visible = true;
            PlayNewSound("pvr_pipeizhengque");
            if (!Rules.Solved(after)) RunHome(PassedRest);
        }
        else if (after.Right == 0)
        {
            PlayNewSound("hob.raspberry");
            QVMaster.showAndHide2DItem(dengHong[before.Round], BlinkSeconds);
            clickBtnArr[window].Shake();
            RunHome(WrongRest);
        }
        end();
    }

    protected override (int Round, int Right) Again() => (Now.Round, 0);

    public override void ResetAll(bool isInstant)
    {
        base.ResetAll(isInstant);
        SetWayTips1();
    }

    protected override Task Solve(Routine routine)
    {
        run?.Stop();
        isRunning = false;
        spriteObj.Only(-1);
        return base.Solve(routine);
    }

    /// <summary>The state is the number of finished ways, and of windows pressed on the next one.</summary>
    sealed class WaysHome(int[][] ways) : Rules<(int Round, int Right), int>
    {
        public override (int Round, int Right) Start => (0, 0);
        public override bool Solved((int Round, int Right) state) => state.Round == ways.Length;

        public override IEnumerable<int> Moves((int Round, int Right) state) =>
            Solved(state) ? [] : Enumerable.Range(0, 30).Except(ways[state.Round][..state.Right]);

        public override (int Round, int Right) Apply((int Round, int Right) state, int window)
        {
            int[] way = ways[state.Round];
            if (way[state.Right] != window) return state with { Right = 0 };
            return state.Right + 1 < way.Length ? state with { Right = state.Right + 1 } : (state.Round + 1, 0);
        }
    }
}
