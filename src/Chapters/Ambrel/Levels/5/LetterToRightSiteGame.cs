using System.Numerics;

/// <summary>Six shirt buttons on a ring. A tap pushes a button out into the hollow beside it, or back in. The knob turns the buttons that are on the ring.
/// All must end up in one row, the inner or the outer, in the order on the label.</summary>
sealed class LetterToRightSiteGame(RoomPart part) : PuzzleGame<Numbers, int>(part, new Ring())
{
    const float Inner = 140, Outer = 262;
    const double Seconds = .5;

    ClickButton[] btnArr; ClickButton turnBtn; SceneObject disc;

    protected override void Init()
    {
        Solution = [0, 2, 6, 4, 6, 1, 6, 6, 3, 6, 5];
        btnArr.WhenPressed(Act);
        LetTurn([turnBtn], knob => Act(knob < 0 ? Ring.TurnBack : Ring.Turn), _ => 360f / Ring.Places);
    }

    protected override Gesture GestureOf(int move) => move == Ring.Turn ? turnBtn : btnArr[move];

    protected override void Sound(int move) => PlayNewSound(Ring.WayOf(move) != 0 ? "lock.wheel" : "piece.slide");

    protected override void Draw(Numbers state)
    {
        disc.Rotation = 0;
        foreach (var (i, button) in btnArr.Index()) button.Position = At(state[i] % Ring.Places, IsOut(state[i]) ? 1 : 0);
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        int way = Ring.WayOf(move);
        Tween.Start(disc, Seconds, () => t =>
        {
            t = t * t * (3 - 2 * t);
            disc.Rotation = 360f / Ring.Places * way * t;
            foreach (var (i, button) in btnArr.Index())
            {
                float from = IsOut(before[i]) ? 1 : 0, to = IsOut(after[i]) ? 1 : 0;
                button.Position = At(before[i] % Ring.Places + (from == 0 ? way * t : 0), from + (to - from) * t);
            }
        }).Then(() =>
        {
            Draw(after);
            end();
        });
    }

    protected override void DrawSolved()
    {
        base.DrawSolved();
        foreach (var (i, button) in btnArr.Index()) button.Hop(Now[i]);
    }

    static bool IsOut(int place) => place >= Ring.Places;

    static Vector2 At(float place, float outwards) => new Vector2(0, -float.Lerp(Inner, Outer, outwards)).Turned((place + .5f) * 360 / Ring.Places);

    /// <summary>The place of each button: 0 to 5 on the ring, clockwise from its arrow, and 6 to 11 in the hollows outside.</summary>
    sealed class Ring : Rules<Numbers, int>
    {
        public const int Places = 6, Turn = 6, TurnBack = 7; // a move is the number of a button, or one of the knob's

        static readonly int[] kinds = [0, 0, 0, 1, 1, 2];

        public override Numbers Start { get; } = new(0, 1, 2, 3, 4, 5);

        public override IEnumerable<int> Moves(Numbers state) =>
            Enumerable.Range(0, Places).Where(button => state.IndexOf(Across(state[button])) < 0).Append(Turn);

        public override bool Can(Numbers state, int move) => move == TurnBack || base.Can(state, move);

        /// <summary>How far a move turns the ring.</summary>
        public static int WayOf(int move) => move == Turn ? 1 : move == TurnBack ? -1 : 0;

        public override Numbers Apply(Numbers state, int move) => WayOf(move) is not 0 and var way
            ? new([.. state.Select(place => IsOut(place) ? place : (place + way + Places) % Places)])
            : state.With((move, Across(state[move])));

        public override Numbers Alike(Numbers state) => state.Alike(kinds);

        public override bool Solved(Numbers state) =>
            state.All(IsOut) == state.Any(IsOut) && state.Index().All(button => Ambrel_5.sewn[button.Item % Places] == kinds[button.Index]);

        static int Across(int place) => (place + Places) % (2 * Places);
    }
}
