/// <summary>Goats in the eight windows of a barn. Ropes join them in pairs: who turns one, turns her friend.</summary>
/// <param name="isKnown">Whether the player has seen how they should stand. Before that nothing opens.</param>
sealed class Cedrin_28_ClickToLinkGame(RoomPart part, int[] start, int[] goal, Func<bool> isKnown) : PuzzleGame<Numbers, int>(part, new Cedrin_28_ClickToLinkGame.Goats(start, goal, isKnown))
{
    const double TurnSeconds = .25;

    static readonly int[] friends = [6, 2, 1, 7, 5, 4, 0, 3];
    static readonly int[][] links = [.. friends.Select((friend, goat) => friends.Select((_, i) => i == goat || i == friend ? 1 : 0).ToArray())];

    ClickButton[] btns; SceneObject[] faces, tails;

    protected override void Init()
    {
        Solution = [.. Enumerable.Range(0, start.Length).Where(i => start[i] != goal[i] && i < friends[i])];
        btns.WhenPressed(Act);
    }

    /// <summary>The goats may have stood right before the player knew it.</summary>
    public void LookAgain()
    {
        if (IsOpen && Rules.Solved(Now)) Finish();
    }

    protected override Gesture GestureOf(int goat) => btns[goat];

    protected override void Sound(int goat) => PlayNewSound("pvr_zhuziyidong");

    protected override void Draw(Numbers state)
    {
        for (int i = 0; i < btns.Length; i++) (faces[i].Active, tails[i].Active) = (state[i] == 1, state[i] == 0);
    }

    protected override void Show(Numbers before, int goat, Numbers after, Action end)
    {
        int[] both = [goat, friends[goat]];
        Tween.Start(this, TurnSeconds, () => t => Narrow(1 - t)).Then(() =>
        {
            Draw(after);
            Tween.Start(this, TurnSeconds, () => t => Narrow(t)).Then(end);
        });

        void Narrow(float width)
        {
            foreach (int i in both) faces[i].Scale = tails[i].Scale = new(Math.Max(.05f, width), 1);
        }
    }

    sealed class Goats(int[] start, int[] goal, Func<bool> isKnown) : IRules<Numbers, int>
    {
        readonly Counters counters = new(start, goal, steps: 2, links);

        public Numbers Start => counters.Start;
        public IEnumerable<int> Moves(Numbers state) => counters.Moves(state);
        public Numbers Apply(Numbers state, int goat) => counters.Apply(state, goat);
        public bool Solved(Numbers state) => isKnown() && counters.Solved(state);
    }
}
