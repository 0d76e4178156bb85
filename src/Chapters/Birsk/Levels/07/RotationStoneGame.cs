/// <summary>Eight round stones in two rows, with three brass crosses between them.
/// Pressing a cross swaps the two stones that its long arms point to, and turns the cross to the next two. A stone next to its own sign shines.</summary>
sealed class RotationStoneGame(RoomPart part)
    : PuzzleGame<Numbers, int>(part, new RotationStoneGame.Crosses([0, 5, 4, 3, 1, 2, 6, 7], [Side.Right, Side.Up, Side.Left]))
{
    const int Columns = 4, Stones = 2 * Columns;
    const double SwapSeconds = .4;

    ClickButton[] crosses; SceneObject[] stones, shines;        // the drawing shows the stones in their right places

    protected override void Init()
    {
        Solution = [0, 0, 1, 1, 1, 1, 2];
        LetTurn(crosses, Act);
    }

    protected override Gesture GestureOf(int cross) => crosses[cross];

    protected override void Sound(int cross) => PlayNewSound("stones.swap");

    protected override void Draw(Numbers state)
    {
        for (int i = 0; i < Stones; i++)
        {
            stones[i].Position = stones[state[i]].Home;
            shines[i].Visible = state[i] == i;
        }
        for (int i = 0; i < crosses.Length; i++) crosses[i].Rotation = state[Stones + i] * 90;
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        var (cross, way) = Counters.Read(move);
        for (int i = 0; i < Stones; i++)
        {
            if (after[i] == before[i]) continue;
            shines[i].Visible = false;
            stones[i].MoveTo(stones[after[i]].Home, SwapSeconds);
        }
        crosses[cross].TurnTo(crosses[cross].Rotation + 90 * way, SwapSeconds).Then(() =>
        {
            Draw(after);
            end();
        });
    }

    /// <summary>The place of each stone, then the direction of each cross.</summary>
    sealed class Crosses(int[] places, Side[] sides) : Rules<Numbers, int>
    {
        public override Numbers Start { get; } = new([.. places, .. sides.Select(side => (int)side)]);
        public override IEnumerable<int> Moves(Numbers state) => Enumerable.Range(0, Columns - 1);
        public override bool Solved(Numbers state) => Enumerable.Range(0, Stones).All(stone => state[stone] == stone);

        public override bool Can(Numbers state, int move) => true;

        /// <summary>A cross that is turned back undoes its last swap.</summary>
        public override Numbers Apply(Numbers state, int move)
        {
            var (cross, way) = Counters.Read(move);
            int side = state[Stones + cross] + (way > 0 ? 0 : 3), one = Corner(cross, side), other = Corner(cross, side + 1);
            return state.With((state.IndexOf(one), other), (state.IndexOf(other), one), (Stones + cross, (side + (way > 0 ? 1 : 0)) % 4));
        }

        /// <summary>The places round a cross, clockwise from the upper left.</summary>
        static int Corner(int cross, int corner) => cross + (corner % 4) switch { 0 => 0, 1 => 1, 2 => Columns + 1, _ => Columns };
    }
}
