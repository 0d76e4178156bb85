/// <summary>Four cups on a turntable. A tap gives a cup a quarter turn. When all handles point to the same side, something is waiting there.
/// Each side counts once.</summary>
/// <param name="start">The quarter turns of each cup. At 0, its handle points up.</param>
sealed class CupHandlesGame(RoomPart part, int[] start) : PuzzleGame<Numbers, int>(part)
{
    const int Sides = 4;
    const double TurnSeconds = .5;
    const float Faint = .12f;       // the brightness of a mark that no handle points to

    ClickButton[] cups; SceneObject[] marks;    // a mark for each side that still counts. It is brighter the more handles point there

    readonly HashSet<int> used = [];

    /// <summary>The direction of the first handle, and of all others when they agree: up, right, down, left.</summary>
    public int Side => Now[0];

    public int Used => used.Count;
    public bool IsLast => used.Count == Sides - 1;

    protected override bool HasMore => !IsLast;

    protected override void Init()
    {
        (HasWinSound, WinAfter) = (false, .3);
        Rules = new Handles(start, used);
        LetTurn(cups, Act);
    }

    /// <summary>Finishes a side. All handles point there, and the side no longer counts.</summary>
    public void Use(int side)
    {
        used.Add(side);
        Draw(Now = AllAt(side));
    }

    public override IEnumerable<Gesture> SolvingGestures => (Rules.SolutionFrom(Now) ?? []).Select(GestureOf);

    protected override Gesture GestureOf(int cup) => cups[cup];

    // Turns the cups from their current positions to the first side that still counts.
    public override void PassGame()
    {
        if (!IsOpen || Rules.Solved(Now)) return;
        Rules = new Handles([.. Now], used);
        Solution = Rules.SolutionFrom(Now);
        base.PassGame();
    }

    protected override Numbers SolvedState => AllAt(Side);

    protected override void Sound(int cup) => PlayNewSound("cup.turns");

    protected override void Draw(Numbers state)
    {
        for (int i = 0; i < cups.Length; i++) cups[i].Rotation = state[i] * 90;
        foreach (var (side, mark) in marks.Index())
        {
            mark.Visible = !used.Contains(side);
            mark.Alpha = Faint + (1 - Faint) * state.Count(handle => handle == side) / Sides;
        }
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        int cup = Counters.Read(move).Part;
        cups[cup].TurnTo(after[cup] * 90, TurnSeconds).Then(() =>
        {
            Draw(after);
            marks[after[cup]].Hop(0);       // shows the side that the handle points to now
            end();
        });
    }

    static Numbers AllAt(int side) => new([.. Enumerable.Repeat(side, Sides)]);

    sealed class Handles(int[] start, HashSet<int> used) : Rules<Numbers, int>
    {
        public override Numbers Start { get; } = new([.. start]);
        public override IEnumerable<int> Moves(Numbers state) => Enumerable.Range(0, state.Count);
        public override bool Can(Numbers state, int move) => true;

        public override Numbers Apply(Numbers state, int move)
        {
            var (cup, way) = Counters.Read(move);
            return state.With((cup, (state[cup] + way + Sides) % Sides));
        }

        public override bool Solved(Numbers state) => !used.Contains(state[0]) && state.All(side => side == state[0]);

        public override List<int>? SolutionFrom(Numbers from)
        {
            int next = Enumerable.Range(0, Sides).FirstOrDefault(side => !used.Contains(side), -1);
            return next < 0 ? null : [.. from.SelectMany((side, cup) => Enumerable.Repeat(cup, (next - side + Sides) % Sides))];
        }
    }
}
