using System.Numerics;

/// <summary>Three round panes, each turned in steps of its own. A press on the lever lays them on top of each other, and each turns further on its way.
/// If all are right, their branches form the wreath that is painted beside them. Otherwise they go back, and the player starts again.</summary>
sealed class RotationComparisonGames(RoomPart part) : PuzzleGame<RotationComparisonGames.Panes, int>(part, new RotationComparisonGames.Turning())
{
    const int Compare = 3;      // the move that lays the panes on top of each other
    const double MoveRotateTime = .2, PressTime = .5, MoveConfirmTime = 1.2, LookTime = 2.2, MoveBackTime = .6;

    static readonly int[] rotateInt = [30, 45, 24];         // degrees per step
    static readonly int[] inputWinVal = [5, 2, 3];
    static readonly float[] moveRotate = [145, 45, 121];    // degrees that each pane turns on its way to the others

    ClickButton[] clickButt; SceneObject[] rotateGames, startGames; Anim[] clickAnimator; Anim startAnimator; ClickButton start; SceneObject endGames, games;

    protected override void Init()
    {
        LetTurn(clickButt, Act, pane => rotateInt[pane], middle: Held);
        start.onDown += () => Act(Compare);
        rotateGames[0].Visible = false;
        Pace = .3;
        WinAfter = 1;
    }

    /// <summary>The player can pull a pane itself or the knob below it.</summary>
    SceneObject Held(int pane) => new[] { clickButt[pane], startGames[pane] }.MinBy(thing => Vector2.Distance(thing.OnScreen, Finger.instance.Start))!;

    protected override void Begin()
    {
        (rotateGames[0].Visible, games.Visible) = (true, false);
        base.Begin();
    }

    protected override Gesture GestureOf(int move) => move == Compare ? start : clickButt[move];
    protected override void Sound(int move) => PlayNewSound(move == Compare ? "switch" : "tnf_xuanzhuan");

    /// <summary>The angle of a pane in its own place. After the right number of steps, the panes will lie a third of a turn apart.</summary>
    static float AngleOf(int pane, Numbers steps) => (steps[pane] - inputWinVal[pane]) * rotateInt[pane] + pane * 120 - moveRotate[pane];

    protected override void Draw(Panes state)
    {
        if (IsSolved) (rotateGames[0].Visible, games.Visible) = (true, false);
        for (int i = 0; i < rotateGames.Length; i++)
        {
            rotateGames[i].Rotation = AngleOf(i, state.Steps) + (state.AreTogether ? moveRotate[i] : 0);
            rotateGames[i].Position = state.AreTogether ? endGames.Position : startGames[i].Position;
        }
    }

    protected override bool IsRun(int move) => move == Compare;

    protected override void Show(Panes before, int move, Panes after, Action end)
    {
        if (move != Compare)
        {
            var (pane, way) = Counters.Read(move);
            clickAnimator[pane].Play();
            rotateGames[pane].TurnBy(rotateInt[pane] * way, MoveRotateTime).Then(end);
            return;
        }
        startAnimator.Play();
        Routine.Start(this, async routine =>
        {
            await routine.Seconds(PressTime);
            PlayNewSound("glass.slide");
            for (int i = 0; i < rotateGames.Length; i++)
            {
                rotateGames[i].TurnBy(moveRotate[i], MoveConfirmTime);
                rotateGames[i].MoveTo(endGames.Position, MoveConfirmTime);
            }
            await routine.Seconds(MoveConfirmTime);
            if (!after.AreTogether)
            {
                await routine.Seconds(LookTime);
                PlayNewSound("glass.slide");
                for (int i = 0; i < rotateGames.Length; i++)
                {
                    rotateGames[i].TurnTo(AngleOf(i, after.Steps), MoveBackTime);
                    rotateGames[i].MoveTo(startGames[i].Position, MoveBackTime);
                }
                await routine.Seconds(MoveBackTime);
            }
            end();
        });
    }

    /// <summary>The steps that each pane was turned, and whether the panes are joined for good.</summary>
    public readonly record struct Panes(Numbers Steps, bool AreTogether);

    sealed class Turning : Rules<Panes, int>
    {
        public override Panes Start { get; } = new(new(0, 0, 0), false);
        public override IEnumerable<int> Moves(Panes state) => state.AreTogether ? [] : [0, 1, 2, Compare];
        public override bool Solved(Panes state) => state.AreTogether;

        public override bool Can(Panes state, int move) => !state.AreTogether;

        public override Panes Apply(Panes state, int move)
        {
            if (move == Compare) return state.Steps.SequenceEqual(inputWinVal) ? state with { AreTogether = true } : Start;
            var (pane, way) = Counters.Read(move);
            int steps = 360 / rotateInt[pane];
            return state with { Steps = state.Steps.With((pane, (state.Steps[pane] + way + steps) % steps)) };
        }
    }
}
