/// <summary>Ten slices of a cheese, and three forks. The numbers of the slices they hit, multiplied, must make the number on the board.</summary>
sealed class Cedrin_28_DarksGame(RoomPart part) : PuzzleGame<(int, int, int), int>(part, new Cedrin_28_DarksGame.Product())
{
    public const int Target = 252;
    const int Free = -1;
    const double FlySeconds = .4, Regret = .7;

    ClickButton[] slices; SceneObject[] forks; SceneObject[][] numbers;     // numbers: for each fork, the number of the slice that it hit

    protected override void Init() => slices.WhenPressed(Act);

    protected override Gesture GestureOf(int slice) => slices[slice];

    protected override void Sound(int slice) => PlayNewSound("wood.tap");

    protected override void Draw((int, int, int) state)
    {
        foreach (var (i, slice) in Hits(state).Index())
        {
            forks[i].Position = slice == Free ? forks[i].Home : Place(i, slice);
            numbers[i].Only(slice);
        }
    }

    protected override void Show((int, int, int) before, int slice, (int, int, int) after, Action end)
    {
        int fork = Array.IndexOf(Hits(before), Free);
        forks[fork].MoveTo(Place(fork, slice), FlySeconds);
        After(FlySeconds, () =>
        {
            numbers[fork].Only(slice);
            if (Hits(after)[fork] != Free)
            {
                end();
                return;
            }
            PlayNewSound("pvr_feibiaocuowu2");
            After(Regret, () =>
            {
                Draw(after);
                end();
            });
        });
    }

    /// <summary>Forks in the same slice stand next to each other.</summary>
    System.Numerics.Vector2 Place(int fork, int slice) => slices[slice].Position + new System.Numerics.Vector2((fork - 1) * 16, 0);

    static int[] Hits((int, int, int) state) => [state.Item1, state.Item2, state.Item3];

    sealed class Product : Rules<(int, int, int), int>
    {
        public override (int, int, int) Start => (Free, Free, Free);
        public override IEnumerable<int> Moves((int, int, int) state) => Enumerable.Range(0, 10);
        public override bool Solved((int, int, int) state) => state.Item3 != Free;

        public override (int, int, int) Apply((int, int, int) state, int slice) =>
            state.Item1 == Free ? (slice, Free, Free)
            : state.Item2 == Free ? (state.Item1, slice, Free)
            : (state.Item1 + 1) * (state.Item2 + 1) * (slice + 1) == Target ? (state.Item1, state.Item2, slice) : Start;
    }
}
