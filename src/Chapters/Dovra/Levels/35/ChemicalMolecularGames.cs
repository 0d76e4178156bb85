/// <summary>Frost on a pane: frozen drops connected by thin ice. A tap melts a glowing drop, and its neighbours begin to glow.
/// The player has eight taps to melt all drops with a star.</summary>
/// <param name="iceFrom">The drop at one end of each bridge of ice.</param>
/// <param name="iceTo">The drop at the other end.</param>
/// <param name="stars">The drops that must melt.</param>
/// <param name="way">The solution: the drop for each tap.</param>
sealed class ChemicalMolecularGames : PuzzleGame<Numbers, int>
{
    const double MeltSeconds = .9, LookSeconds = .4;
    const int First = 5, Taps = 8;

    readonly int[] iceFrom, iceTo;

    ClickButton TipsBtn;
    ClickButton[] btns;                 // the drops
    SceneObject[] highlight;            // the glow of each drop
    SceneObject[] illuminate;           // the melted drops
    SceneObject[] pipelineHighlight;    // the wet bridges
    Anim[] schedule;                                                                // one icicle for each tap

    public ChemicalMolecularGames(RoomPart part, int[] iceFrom, int[] iceTo, int[] stars, int[] way) : base(part, new Frost(iceFrom, iceTo, stars))
    {
        (this.iceFrom, this.iceTo) = (iceFrom, iceTo);
        Solution = way;
        Pace = MeltSeconds;
    }

    Frost Pane => (Frost)Rules;

    protected override void Init()
    {
        (TipsButton, GameInfoName) = (TipsBtn, "Dovra_35_GameInfo5");
        btns.WhenPressed(Act);
    }

    protected override Gesture GestureOf(int drop) => btns[drop];

    protected override void Sound(int drop)
    {
        PlayNewSound("wisk_35_guanzi");
        PlayNewSound("water.drop");
    }

    /// <summary>A drop that doesn't glow is still too cold. Everything freezes again.</summary>
    protected override void Refuse(int drop)
    {
        PlayNewSound("wisk_allErr");
        btns[drop].Shake();
        ResetAll(false);
    }

    protected override void Draw(Numbers state)
    {
        for (int drop = 0; drop < btns.Length; drop++)
        {
            (highlight[drop].Alpha, illuminate[drop].Alpha) = (1, 1);
            highlight[drop].Visible = !IsSolved && Pane.Glows(state, drop);
            illuminate[drop].Visible = state[drop] == 1;
        }
        for (int bridge = 0; bridge < iceFrom.Length; bridge++)
        {
            pipelineHighlight[bridge].Alpha = 1;
            pipelineHighlight[bridge].Visible = state[iceFrom[bridge]] + state[iceTo[bridge]] > 0;
        }
        for (int tap = 0; tap < Taps; tap++)
            if (!schedule[tap].IsPlaying || tap >= state.Sum()) schedule[tap].Pose(tap < state.Sum() ? 1 : 0);
    }

    protected override void Show(Numbers before, int drop, Numbers after, Action end)
    {
        schedule[before.Sum()].Play(from: 0);
        SceneObject[] glows = [.. highlight, .. pipelineHighlight];
        var old = glows.Where(glow => glow.Visible).ToHashSet();
        Draw(after);
        SceneObject[] fresh = [illuminate[drop], .. glows.Where(glow => glow.Visible && !old.Contains(glow))];
        Tween.Start(this, MeltSeconds, () => t =>
        {
            foreach (var thing in fresh) thing.Alpha = t;
        }).Then(() =>
        {
            if (after.Sum() < Taps || Rules.Solved(after)) end();
            else After(LookSeconds, () =>
            {
                PlayNewSound("wisk_allErr");
                ResetAll(false);
                end();
            });
        });
    }

    /// <summary>A state holds a 1 for each melted drop.</summary>
    sealed class Frost(int[] iceFrom, int[] iceTo, int[] stars) : Rules<Numbers, int>
    {
        public override Numbers Start { get; } = new(new int[15]);

        public bool Glows(Numbers state, int drop)
        {
            return state[drop] == 0 && (drop == First || iceFrom.Zip(iceTo).Any(LeadsToWater));

            bool LeadsToWater((int From, int To) bridge) => bridge.From == drop && state[bridge.To] == 1 || bridge.To == drop && state[bridge.From] == 1;
        }

        public override IEnumerable<int> Moves(Numbers state) => state.Sum() < Taps ? Enumerable.Range(0, state.Count).Where(drop => Glows(state, drop)) : [];

        public override Numbers Apply(Numbers state, int drop) => state.With((drop, 1));

        public override bool Solved(Numbers state) => stars.All(drop => state[drop] == 1);
    }
}
