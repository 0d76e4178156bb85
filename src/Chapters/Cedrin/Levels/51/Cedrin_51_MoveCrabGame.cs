using System.Numerics;

/// <summary>Four crabs on tracks with seven places. A tapped crab walks one step, and turns around at the end of its track. Crabs on its lead come along.
/// Each belongs under its own parasol.</summary>
sealed class Cedrin_51_MoveCrabGame(RoomPart part, int[] goals) : PuzzleGame<Numbers, int>(part, new CrabWalk(goals))
{
    const int Crabs = 4, Places = 7, Middle = 3;
    const float Step = 130, Aside = 34, Glance = 4.5f;
    const double WalkSeconds = .4, Pause = .1, Rest = .7;

    static readonly int[][] takes = [[0], [1, 2], [2, 0], [3, 2]];      // the crabs that walk when each one is tapped

    ClickButton[] btns, tracks; SceneObject[] footprint, loops, looks; Line[] leads;        // looks: the crabs' pupils
    readonly HashSet<int> trodden = [];

    protected override void Init()
    {
        btns.WhenPressed(Act);
        tracks.WhenPressed(Act);        // the player can also press the track, so nobody has to chase a crab
        foreach (var button in btns.Concat(tracks)) button.clickSnd = "none";
    }

    protected override Gesture GestureOf(int crab) => btns[crab];

    protected override void Sound(int crab) => PlayNewSound("pvr_pangxieyidong");

    Vector2 PlaceOf(int crab, int place) => btns[crab].Home + new Vector2((place - Middle) * Step, 0);

    public override void ResetAll(bool isInstant)
    {
        trodden.Clear();
        base.ResetAll(isInstant);
    }

    protected override void DrawSolved()
    {
        trodden.Clear();
        base.DrawSolved();
    }

    protected override void Draw(Numbers state)
    {
        for (int crab = 0; crab < Crabs; crab++)
        {
            btns[crab].Position = PlaceOf(crab, state[crab]);
            looks[crab].Position = new(Glance * CrabWalk.WayOf(state, crab), 0);
            trodden.Add(crab * Places + state[crab]);
        }
        foreach (var (i, print) in footprint.Index()) print.Visible = trodden.Contains(i);
        Tie();
    }

    /// <summary>Draws the leads side by side, from the crab that pulls to a loop around the crab that is pulled.</summary>
    void Tie()
    {
        for (int crab = 1; crab < Crabs; crab++)
        {
            var (lead, loop, side) = (leads[crab - 1], loops[crab - 1], new Vector2((crab - 2) * Aside, 0));
            var pulled = btns[takes[crab][1]];
            loop.Position = pulled.Position + side + new Vector2(0, pulled.Home.Y < btns[crab].Home.Y ? 30 : -30);
            lead.Points = [lead.FromScreen(btns[crab].ToScreen(side)), lead.FromScreen(loop.OnScreen)];
        }
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        Tween.Start(btns[move], WalkSeconds, () => t =>
        {
            var hop = new Vector2(0, MathF.Abs(MathF.Sin(t * 3 * MathF.PI)) * 9);
            foreach (int crab in takes[move]) btns[crab].Position = Vector2.Lerp(PlaceOf(crab, before[crab]), PlaceOf(crab, after[crab]), t) - hop;
            Tie();
        }).Then(() =>
        {
            Draw(after);
            end();
            After(takes[move].Any(crab => after[crab] == goals[crab]) ? Rest : Pause, () => GoOn(move));
        });
    }

    /// <summary>A crab keeps walking while the finger stays on it. It hesitates under a parasol, so that the player can let go.</summary>
    void GoOn(int crab)
    {
        if (IsOpen && (Finger.instance.Held == btns[crab] || Finger.instance.Held == tracks[crab])) Act(crab);
    }

    /// <summary>The state holds the place of each crab, then its direction.</summary>
    sealed class CrabWalk(int[] goals) : Rules<Numbers, int>
    {
        public override Numbers Start { get; } = new(Middle, Middle, Middle, Middle, -1, 1, 1, -1);

        public override IEnumerable<int> Moves(Numbers state) => Enumerable.Range(0, Crabs);

        /// <summary>1 if the crab's next step goes to the right, -1 if it goes to the left.</summary>
        public static int WayOf(Numbers state, int crab) => state[crab] + state[Crabs + crab] is < 0 or >= Places ? -state[Crabs + crab] : state[Crabs + crab];

        public override Numbers Apply(Numbers state, int move)
        {
            foreach (int crab in takes[move])
            {
                int way = WayOf(state, crab);
                state = state.With((crab, state[crab] + way), (Crabs + crab, way));
            }
            return state;
        }

        public override bool Solved(Numbers state) => !goals.Where((goal, crab) => state[crab] != goal).Any();
        public override IEnumerable<Numbers> Goals => [new([.. goals, 1, 1, 1, 1])];
    }
}
