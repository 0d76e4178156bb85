using System.Numerics;

/// <summary>A mouse crosses a city of boxes on her way home. Each tap leads her to a neighbouring box. Three cats walk in circles, one step for each of hers.
/// If they catch her, she starts again.</summary>
sealed class Dovra_46_MoveFaceIconGame(RoomPart part) : PuzzleGame<Numbers, int>(part, new CatRounds())
{
    const double StepSeconds = .4;
    static readonly Vector2 onTop = new(0, -10), overHer = new(0, -50);

    ClickButton[] btns;             // the boxes
    SceneObject[] offers;       // the boxes that she can reach now
    SceneObject[] aiTrans;      // the cats
    SceneObject playerTran;

    protected override void Init() => btns.WhenPressed(Act);

    protected override Gesture GestureOf(int box) => btns[box];

    protected override void Sound(int box) => PlayNewSound("arcade.move");

    protected override void Draw(Numbers state)
    {
        foreach (var (who, box) in Places(state))
        {
            who.StopTweens();
            who.Position = btns[box].Position + onTop;
        }
        Offer(state);
    }

    protected override void Show(Numbers before, int box, Numbers after, Action end)
    {
        var reached = CatRounds.Step(before, box);
        foreach (var offer in offers) offer.Visible = false;
        foreach (var (who, to) in Places(reached)) who.MoveTo(btns[to].Position + onTop, StepSeconds);
        After(StepSeconds + Clock.Frame, () =>
        {
            if (!CatRounds.IsCaught(reached))
            {
                Offer(after);
                end();
                return;
            }
            PlayNewSound("arcade.hit");
            playerTran.Shake();
            foreach (var (i, cat) in aiTrans.Index())
                if (CatRounds.CatAt(reached, i) == box) cat.MoveTo(btns[box].Position + overHer, StepSeconds / 2);
            After(StepSeconds, () =>
            {
                Draw(after);
                end();
            });
        });
    }

    IEnumerable<(SceneObject Who, int Box)> Places(Numbers state) =>
        aiTrans.Select((cat, i) => (cat, CatRounds.CatAt(state, i))).Append((playerTran, state[0]));

    void Offer(Numbers state)
    {
        int[] free = [.. Rules.Moves(state)];
        foreach (var (box, offer) in offers.Index()) offer.Visible = free.Contains(box);
    }

    /// <summary>A state holds the mouse's box and the number of steps that the cats have walked. After 24 steps, all cats are back at their start.</summary>
    sealed class CatRounds : Rules<Numbers, int>
    {
        const int Home = 18, Round = 24;

        // The farthest box comes first, so that a skip shows the chase and not a mouse waiting at her start.
        static readonly int[][] links =
        [
            [1], [2, 0], [4, 3, 1], [2], [5, 2], [6, 4], [11, 7, 5], [10, 8, 6], [9, 7], [15, 8], [14, 7],
            [13, 6], [13], [14, 12, 11], [15, 13, 10], [16, 14, 9], [17, 15], [19, 18, 16], [17], [20, 17], [19]
        ];

        // A cat rests wherever a box appears twice in a row.
        static readonly int[][] rounds =
        [
            [2, 4, 5, 6, 11, 13, 14, 15, 16, 17, 19, 20, 19, 17, 16, 15, 9, 8, 7, 6, 5, 4, 2, 4],
            [6, 11, 11, 13, 14, 14, 15, 9, 9, 8, 7, 7],
            [10, 7, 10, 14]
        ];

        public static int CatAt(Numbers state, int cat) => rounds[cat][state[1] % rounds[cat].Length];

        public static bool IsCaught(Numbers state) => IsCatOn(state, state[0]);

        /// <summary>The positions after a step, before a caught mouse returns to her start.</summary>
        public static Numbers Step(Numbers state, int box) => new([box, (state[1] + 1) % Round]);

        static bool IsCatOn(Numbers state, int box) => Enumerable.Range(0, rounds.Length).Any(cat => CatAt(state, cat) == box);

        public override Numbers Start { get; } = new([0, 0]);

        public override IEnumerable<int> Moves(Numbers state) => links[state[0]].Where(box => !IsCatOn(state, box));

        public override Numbers Apply(Numbers state, int box) => Step(state, box) is var reached && IsCaught(reached) ? Start : reached;

        public override bool Solved(Numbers state) => state[0] == Home;
    }
}
