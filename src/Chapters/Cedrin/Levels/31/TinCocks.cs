/// <summary>Four tin cocks on a perch, seen from above. A tap turns one by an eighth, and those that its rod leads to.</summary>
/// <param name="isKnown">Whether the player has seen where they should look. Before that nothing opens.</param>
sealed class TinCocks(RoomPart part, int[] goal, Func<bool> isKnown) : PuzzleGame<Numbers, int>(part, new TinCocks.Perch(goal, isKnown))
{
    const int Positions = 8;
    const double TurnSeconds = .35;

    static readonly int[][] links = [[1, 0, 1, 0], [0, 1, 0, 0], [0, 1, 1, 1], [0, 0, 1, 1]];

    ClickButton[] cups; // the cocks

    protected override void Init()
    {
        IRules<Numbers, int> turns = new Counters(new int[goal.Length], goal, Positions, links);
        Solution = turns.Way(turns.Start); // also for who skips it before he knows the goal
        cups.WhenPressed(Act);
    }

    /// <summary>The cocks may have stood right before the player knew it.</summary>
    public void LookAgain()
    {
        if (IsOpen && Rules.Solved(Now)) Finish();
    }

    protected override Gesture GestureOf(int cock) => cups[cock];

    protected override void Sound(int cock) => PlayNewSound(links[cock].Sum() == 1 ? "pvr_xuanzhuandange" : "pvr_xuanzhuanduoge");

    protected override void Draw(Numbers state)
    {
        for (int i = 0; i < cups.Length; i++) cups[i].Rotation = state[i] * 360 / Positions;
    }

    protected override void Show(Numbers before, int cock, Numbers after, Action end) =>
        Tween.Start(this, TurnSeconds, () => t =>
        {
            for (int i = 0; i < cups.Length; i++) cups[i].Rotation = (before[i] + links[cock][i] * t) * 360 / Positions;
        }).Then(end);

    sealed class Perch(int[] goal, Func<bool> isKnown) : IRules<Numbers, int>
    {
        readonly Counters counters = new(new int[goal.Length], goal, Positions, links);

        public Numbers Start => counters.Start;
        public IEnumerable<int> Moves(Numbers state) => counters.Moves(state);
        public Numbers Apply(Numbers state, int cock) => counters.Apply(state, cock);
        public bool Solved(Numbers state) => isKnown() && counters.Solved(state);
    }
}
