/// <summary>Four cups on a turntable; a tap gives one a quarter turn. When all handles point to one side, something waits there. Each side counts once.</summary>
/// <param name="start">The quarter turns of each cup, from where its handle points up.</param>
sealed class CupHandlesGame(RoomPart part, int[] start) : PuzzleGame<Numbers, int>(part)
{
    const int Sides = 4;
    const double TurnSeconds = .5;
    const float Faint = .12f;       // a door to which no handle points

    ClickButton[] cups; SceneObject[] marks;    // the marks shine at the sides that still wait, the more the more handles point there

    readonly HashSet<int> used = [];

    /// <summary>Where the first handle points, and all others when they are alike: up, right, down, left.</summary>
    public int Side => Now[0];

    public int Used => used.Count;
    public bool IsLast => used.Count == Sides - 1;

    protected override bool HasMore => !IsLast;

    protected override void Init()
    {
        (HasWinSound, WinAfter) = (false, .3);
        Rules = new Handles(start, used);
        cups.WhenPressed(Act);
    }

    /// <summary>What waited at a side was brought: the cups stand so, and that side is done with.</summary>
    public void Use(int side)
    {
        used.Add(side);
        Draw(Now = AllAt(side));
    }

    public override IEnumerable<Gesture> Way => (Rules.Way(Now) ?? []).Select(GestureOf);

    protected override Gesture GestureOf(int cup) => cups[cup];

    // The cups go on from where they stand, to the first side that still waits.
    public override void PassGame()
    {
        if (!IsOpen || Rules.Solved(Now)) return;
        Rules = new Handles([.. Now], used);
        Solution = Rules.Way(Now);
        base.PassGame();
    }

    protected override Numbers SolvedState => AllAt(Side);

    protected override void Sound(int cup) => PlayNewSound("cup.turns");

    protected override void Draw(Numbers state)
    {
        for (int i = 0; i < cups.Length; i++) cups[i].Rotation = state[i] * 90;
        foreach (var (side, mark) in marks.Index()) (mark.Active, mark.Alpha) = (!used.Contains(side), Faint + (1 - Faint) * state.Count(handle => handle == side) / Sides);
    }

    protected override void Show(Numbers before, int cup, Numbers after, Action end) => cups[cup].TurnTo(after[cup] * 90, TurnSeconds).Then(() =>
    {
        Draw(after);
        marks[after[cup]].Hop(0);       // the door that the handle now points to answers
        end();
    });

    static Numbers AllAt(int side) => new([.. Enumerable.Repeat(side, Sides)]);

    sealed class Handles(int[] start, HashSet<int> used) : IRules<Numbers, int>
    {
        public Numbers Start { get; } = new([.. start]);
        public IEnumerable<int> Moves(Numbers state) => Enumerable.Range(0, state.Count);
        public Numbers Apply(Numbers state, int cup) => state.With((cup, (state[cup] + 1) % Sides));
        public bool Solved(Numbers state) => !used.Contains(state[0]) && state.All(side => side == state[0]);

        public List<int>? Way(Numbers from)
        {
            int next = Enumerable.Range(0, Sides).FirstOrDefault(side => !used.Contains(side), -1);
            return next < 0 ? null : [.. from.SelectMany((side, cup) => Enumerable.Repeat(cup, (next - side + Sides) % Sides))];
        }
    }
}
