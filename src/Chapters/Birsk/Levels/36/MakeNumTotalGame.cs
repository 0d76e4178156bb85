/// <summary>Three guests, two plates each. A tap serves a dumpling, one more than a plate holds clears it; who has as many as he ordered eats.</summary>
sealed class MakeNumTotalGame(RoomPart part) : PuzzleGame<Numbers, int>(part)
{
    const int FewestOrdered = 3, MostOrdered = 7;

    ClickButton[] plates; SceneObject[][] buns, orders; Anim[] eats, aniGuest;

    int[] wanted = [];

    protected override void Init()
    {
        plates.WhenPressed(Act);
        wanted = [.. Enumerable.Range(FewestOrdered, MostOrdered - FewestOrdered + 1).OrderBy(_ => QVTool.Random.Range(0, int.MaxValue)).Take(eats.Length)];
        Rules = new Orders(wanted);
    }

    protected override Gesture GestureOf(int plate) => plates[plate];

    protected override void Sound(int plate) => PlayNewSound(Now[plate] == 0 ? "glass.clink" : "piece.put");

    protected override void Draw(Numbers state)
    {
        Serve(state);
        for (int guest = 0; guest < eats.Length; guest++)
        {
            for (int number = 0; number < orders[guest].Length; number++) orders[guest][number].Active = number == wanted[guest];
            eats[guest].Pose(Orders.IsFed(state, guest, wanted) ? 1 : 0);
        }
    }

    void Serve(Numbers state)
    {
        for (int plate = 0; plate < buns.Length; plate++)
            for (int bun = 0; bun < buns[plate].Length; bun++) buns[plate][bun].Active = bun < state[plate];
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

    /// <summary>How many dumplings lie on each plate.</summary>
    sealed class Orders(int[] wanted) : IRules<Numbers, int>
    {
        public const int PlatesEach = 2;
        const int Most = 4;

        public Numbers Start { get; } = new([.. new int[wanted.Length * PlatesEach]]);

        public static bool IsFed(Numbers state, int guest, int[] wanted) => state[guest * PlatesEach] + state[guest * PlatesEach + 1] == wanted[guest];

        public IEnumerable<int> Moves(Numbers state) => Enumerable.Range(0, state.Count).Where(plate => !IsFed(state, plate / PlatesEach, wanted));

        public Numbers Apply(Numbers state, int plate) => state.With((plate, (state[plate] + 1) % (Most + 1)));

        public bool Solved(Numbers state) => !Moves(state).Any();
    }
}
