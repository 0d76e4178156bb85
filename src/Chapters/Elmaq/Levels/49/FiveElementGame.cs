/// <summary>Five lamps in a ring. A press switches a lamp and both its neighbours.
/// When the burning lamps match the disc in the middle, the disc turns to its next face, and all lamps go out. The game is won after four faces.</summary>
/// <param name="faces">For each face of the disc, the lamps that must burn.</param>
sealed class FiveElementGame(RoomPart part, int[][] faces) : PuzzleGame<Numbers, int>(part, new Lamps(faces))
{
    const double LookSeconds = .5;      // how long the right lamps burn before the disc turns

    ClickButton[] baseButtons;
    SceneObject[] fiveElements;     // the light of each lamp
    SceneObject[] discs;            // the faces of the disc
    SceneObject[] rounds;           // a light for each face that is done
    Anim aniTurn;

    protected override void Init()
    {
        HasWinSound = false;        // the hoist's chain has its own sound
        baseButtons.WhenPressed(lamp =>
        {
            if (IsOn) Act(lamp);
            else baseButtons[lamp].Shake();     // one lamp of the ring is missing
        });
    }

    protected override Gesture GestureOf(int lamp) => baseButtons[lamp];

    protected override void Sound(int lamp) => PlayNewSound("wisk_49_yuanpa");

    protected override void Draw(Numbers state)
    {
        int round = Lamps.RoundOf(state);
        Light(state);
        for (int i = 0; i < discs.Length; i++)
        {
            discs[i].Visible = i == Math.Min(round, discs.Length - 1);
            rounds[i].Visible = i < round;
        }
    }

    void Light(Numbers state)
    {
        foreach (var (lamp, light) in fiveElements.Index()) light.Visible = state[lamp] == 1;
    }

    protected override void Show(Numbers before, int lamp, Numbers after, Action end)
    {
        Light(Lamps.Press(before, lamp));
        if (Lamps.RoundOf(before) == Lamps.RoundOf(after) || Rules.Solved(after))
        {
            if (Rules.Solved(after)) rounds[^1].Visible = true;
            end();
            return;
        }
        After(LookSeconds, () =>
        {
            PlayNewSound("wisk_49_yuanpakai");
            aniTurn.Play(from: 0);
            After(aniTurn.Seconds / 2, () => Draw(after));     // the disc is edge-on at that moment
            After(aniTurn.Seconds, end);
        });
    }

    protected override Numbers SolvedState => ((Lamps)Rules).End;

    /// <summary>The state holds the five lamps, then the number of the current face.</summary>
    sealed class Lamps(int[][] faces) : Rules<Numbers, int>
    {
        const int Count = 5;

        public override Numbers Start { get; } = new(new int[Count + 1]);

        /// <summary>The solved state: the last face is done, and its lamps burn on.</summary>
        public Numbers End => new([.. Enumerable.Range(0, Count).Select(lamp => faces[^1].Contains(lamp) ? 1 : 0), faces.Length]);

        public static int RoundOf(Numbers state) => state[Count];

        public static Numbers Press(Numbers state, int lamp)
        {
            foreach (int other in (int[])[(lamp + Count - 1) % Count, lamp, (lamp + 1) % Count]) state = state.With((other, 1 - state[other]));
            return state;
        }

        public override IEnumerable<int> Moves(Numbers state) => Solved(state) ? [] : Enumerable.Range(0, Count);

        public override Numbers Apply(Numbers state, int lamp)
        {
            state = Press(state, lamp);
            int round = RoundOf(state);
            if (Enumerable.Range(0, Count).Any(i => faces[round].Contains(i) != (state[i] == 1))) return state;
            return round + 1 == faces.Length ? End : new([.. new int[Count], round + 1]);
        }

        public override bool Solved(Numbers state) => RoundOf(state) == faces.Length;
    }
}
