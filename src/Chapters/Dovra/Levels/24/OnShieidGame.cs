using System.Numerics;

/// <summary>Eight panels lie around the frame of an umbrella. A tap on the frame turns it by an eighth.
/// A tap on a panel pushes it in, and it stays if it fits the gap in front of it.</summary>
/// <param name="fits">For each panel, how far the frame must be turned to the left, in eighths.</param>
/// <param name="missing">The panel that only appears when the game begins.</param>
sealed class OnShieidGame(RoomPart part, int[] fits, int missing) : PuzzleGame<Numbers, int>(part, new OnShieidGame.Roof(fits))
{
    const double TurnSeconds = .8, PushSeconds = .8;

    ClickButton[] shieidBtn;    // the panels
    ClickButton rotateBtn;      // the frame
    SceneObject[] suipianObj;                           // the panels in the frame, by gap

    protected override void Init()
    {
        (Pace, WinAfter) = (.15, .6);
        shieidBtn.WhenPressed(Act);
        LetTurn([rotateBtn], frame => Act(frame < 0 ? Roof.TurnBack : Roof.Turn), _ => Roof.Eighth);
    }

    protected override Gesture GestureOf(int move) => move == Roof.Turn ? rotateBtn : shieidBtn[move];

    protected override void Sound(int move) => PlayNewSound(move >= Roof.Turn ? "wood.turn" : "cloth");

    protected override void Draw(Numbers state)
    {
        rotateBtn.StopTweens();
        rotateBtn.Rotation = -Roof.Eighth * state[0];
        foreach (var (panel, button) in shieidBtn.Index())
        {
            bool isIn = state[1 + panel] == 1;
            button.StopTweens();
            (button.Position, button.Visible) = (button.Home, !isIn && (panel != missing || HasStarted));
            suipianObj[Roof.GapOf(panel, fits[panel])].Visible = isIn;
        }
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        if (move >= Roof.Turn)
        {
            rotateBtn.TurnBy(move == Roof.Turn ? Roof.Eighth : -Roof.Eighth, TurnSeconds).Then(Arrive);
            return;
        }
        var panel = shieidBtn[move];
        panel.Raise();
        if (before.Equals(after))
        {
            // The panel hits a rib and slides back.
            panel.MoveTo(Vector2.Lerp(panel.Home, rotateBtn.Home, .8f), PushSeconds).Then(() =>
            {
                PlayNewSound("ui.no");
                panel.MoveTo(panel.Home, PushSeconds).Then(Arrive);
            });
            return;
        }
        panel.MoveTo(rotateBtn.Home, PushSeconds).Then(() =>
        {
            PlayNewSound("lock.click");
            if (!Rules.Solved(after))
            {
                Arrive();
                return;
            }
            Draw(after.With((0, before[0])));
            int left = before[0] <= Roof.Gaps / 2 ? before[0] : before[0] - Roof.Gaps;
            rotateBtn.TurnBy(Roof.Eighth * left, TurnSeconds * 2).Then(Arrive);
        });

        void Arrive()
        {
            if (move < Roof.Turn) shieidBtn[move].Raise(false);
            Draw(after);
            end();
        }
    }

    /// <summary>A state holds the position of the frame, which counts down from 0 to 7, 6, 5 …, and then 1 for each panel that is in.</summary>
    public sealed class Roof(int[] fits) : Rules<Numbers, int>
    {
        public const int Gaps = 8, Turn = Gaps, TurnBack = Turn + 1;
        public const float Eighth = 360f / Gaps;

        public override Numbers Start { get; } = new(new int[1 + Gaps]);

        /// <summary>The gap in front of a panel at a position of the frame.</summary>
        public static int GapOf(int panel, int step) => (panel + step) % Gaps;

        public override IEnumerable<int> Moves(Numbers state) => Enumerable.Range(0, Gaps).Where(panel => state[1 + panel] == 0).Append(Turn);

        public override bool Can(Numbers state, int move) => move == TurnBack || base.Can(state, move);

        public override Numbers Apply(Numbers state, int move)
        {
            if (move >= Turn) return state.With((0, (state[0] + (move == Turn ? Gaps - 1 : 1)) % Gaps));
            if (state[0] != fits[move]) return state;
            state = state.With((1 + move, 1));
            return Solved(state) ? state.With((0, 0)) : state;      // the finished roof turns until its strap is at the top
        }

        public override bool Solved(Numbers state) => state.Skip(1).All(isIn => isIn == 1);
    }
}
