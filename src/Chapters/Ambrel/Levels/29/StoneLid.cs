/// <summary>Thirteen stones that touch only at their corners. Two that touch change places.</summary>
sealed class StoneLid : SwappingGame
{
    static readonly int[] home = [0, 1, 4, 5, 7, 3, 9, 12, 6, 2, 8, 10, 11];

    ClickButton[] allBtns;

    public StoneLid(RoomPart part, int[] kinds) : base(part, new Touching(kinds)) =>
        Solution = [(7, 9), (7, 12), (8, 11), (8, 12), (10, 11), (6, 8), (4, 9), (3, 5), (2, 9)];

    protected override void Init() => Swap(allBtns, "stone.tap");

    sealed class Touching(int[] kinds) : Slots([.. Enumerable.Range(0, home.Length)], home, kinds)
    {
        const int Columns = 5;

        public override IEnumerable<(int One, int Other)> Moves(Numbers state) => base.Moves(state).Where(pair => Touch(state[pair.One] * 2, state[pair.Other] * 2));

        static bool Touch(int one, int other) => Math.Abs(one % Columns - other % Columns) == 1 && Math.Abs(one / Columns - other / Columns) == 1;
    }
}
