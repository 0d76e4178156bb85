/// <summary>Eight round stones in two rows, three brass crosses between them. A pressed cross changes the two stones that its long arm points at, and turns on to the other two. A stone beside its own sign shines.</summary>
sealed class CrossTable(RoomPart part) : PuzzleGame<Numbers, int>(part, new CrossTable.Crosses([5, 4, 0, 1, 3, 2, 6, 7, 1, 1, 0]))
{
    const int Columns = 4, Stones = 2 * Columns;
    const double SwapSeconds = .4;

    ClickButton[] crosses; SceneObject[] stones, shines;        // the stones are drawn in their own places

    protected override void Init() => crosses.WhenPressed(Act);

    protected override Gesture GestureOf(int cross) => crosses[cross];

    protected override void Sound(int cross) => PlayNewSound("stones.swap");

    protected override void Draw(Numbers state)
    {
        for (int i = 0; i < Stones; i++)
        {
            stones[i].Position = stones[state[i]].Home;
            shines[i].Active = state[i] == i;
        }
        for (int i = 0; i < crosses.Length; i++) crosses[i].Rotation = state[Stones + i] * 90;
    }

    protected override void Show(Numbers before, int cross, Numbers after, Action end)
    {
        for (int i = 0; i < Stones; i++)
        {
            if (after[i] == before[i]) continue;
            shines[i].Active = false;
            stones[i].MoveTo(stones[after[i]].Home, SwapSeconds);
        }
        crosses[cross].TurnTo(crosses[cross].Rotation + 90, SwapSeconds).Then(() =>
        {
            Draw(after);
            end();
        });
    }

    /// <summary>The place of each stone, then how each cross leans: from the upper left, or from the upper right.</summary>
    sealed class Crosses(int[] start) : IRules<Numbers, int>
    {
        public Numbers Start { get; } = new(start);
        public IEnumerable<int> Moves(Numbers state) => Enumerable.Range(0, Columns - 1);
        public bool Solved(Numbers state) => Enumerable.Range(0, Stones).All(stone => state[stone] == stone);

        public Numbers Apply(Numbers state, int cross)
        {
            int lean = state[Stones + cross], upper = cross + lean, lower = Columns + cross + 1 - lean;
            return state.With((state.IndexOf(upper), lower), (state.IndexOf(lower), upper), (Stones + cross, 1 - lean));
        }
    }
}
