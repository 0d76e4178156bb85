/// <summary>Three guests, with five plates each. A tap puts a dumpling on a plate, and holding the plate down adds more until it is full.
/// One more tap clears it. A guest eats when the plates together hold as many as he ordered.</summary>
sealed class MakeNumTotalGame(RoomPart part) : PuzzleGame<Numbers, int>(part)
{
    const double HeldSeconds = .3, NextSeconds = .07;

    ClickButton[] plates; SceneObject[][] buns, tens, units; Anim[] eats, aniGuest;

    int[] wanted = [];
    Wait? serving;      // the next dumpling, while the player holds a plate down

    protected override void Init()
    {
        Pace = NextSeconds;
        plates.WhenPressed(plate =>
        {
            Act(plate);
            GoOn(plate, HeldSeconds);
        });
        wanted = [.. eats.Select(_ => QVTool.Random.Range(Orders.Fewest, Orders.Most + 1))];
        Rules = new Orders(wanted);
    }

    void GoOn(int plate, double seconds)
    {
        serving?.Stop();
        serving = After(seconds, () =>
        {
            if (Finger.instance.Held != plates[plate] || Now[plate] == Orders.Full || !Rules.Moves(Now).Contains(plate)) return;
            Act(plate);
            GoOn(plate, NextSeconds);
        });
    }

    protected override Gesture GestureOf(int plate) => plates[plate];

    protected override void Sound(int plate) => PlayNewSound(Now[plate] == 0 ? "glass.clink" : "piece.put");

    protected override void Draw(Numbers state)
    {
        Serve(state);
        for (int guest = 0; guest < eats.Length; guest++)
        {
            tens[guest].Only(wanted[guest] / 10);
            units[guest].Only(wanted[guest] % 10);
            eats[guest].Pose(Orders.IsFed(state, guest, wanted) ? 1 : 0);
        }
    }

    void Serve(Numbers state)
    {
        for (int plate = 0; plate < buns.Length; plate++)
            for (int bun = 0; bun < buns[plate].Length; bun++) buns[plate][bun].Visible = bun < state[plate];
    }

    protected override void Show(Numbers before, int plate, Numbers after, Action end)
    {
        int guest = plate / Orders.PlatesEach;
        Serve(after);
        aniGuest[guest].Play();
        if (!Orders.IsFed(after, guest, wanted))
        {
            end();
            return;
        }
        PlayNewSound("eat");
        eats[guest].Play();
        After(eats[guest].Seconds, end);
    }

    /// <summary>The number of dumplings on each plate.</summary>
    sealed class Orders(int[] wanted) : Rules<Numbers, int>
    {
        public const int PlatesEach = 5, Full = 9;
        public const int Fewest = 10, Most = PlatesEach * Full;

        public override Numbers Start { get; } = new([.. new int[wanted.Length * PlatesEach]]);

        static int ServedTo(Numbers state, int guest) => state.Skip(guest * PlatesEach).Take(PlatesEach).Sum();

        public static bool IsFed(Numbers state, int guest, int[] wanted) => ServedTo(state, guest) == wanted[guest];

        public override IEnumerable<int> Moves(Numbers state) => Enumerable.Range(0, state.Count).Where(plate => !IsFed(state, plate / PlatesEach, wanted));

        public override Numbers Apply(Numbers state, int plate) => state.With((plate, (state[plate] + 1) % (Full + 1)));

        public override bool Solved(Numbers state) => !Moves(state).Any();

        /// <summary>No guest ever gets more than he ordered, because the plates are filled one after another.</summary>
        public override List<int> SolutionFrom(Numbers from)
        {
            List<int> way = [];
            for (int guest = 0; guest < wanted.Length; guest++)
            {
                var taps = Enumerable.Range(guest * PlatesEach, PlatesEach).SelectMany(plate => Enumerable.Repeat(plate, Full - from[plate]));
                way.AddRange(taps.Take(wanted[guest] - ServedTo(from, guest)));
            }
            return way;
        }
    }
}
