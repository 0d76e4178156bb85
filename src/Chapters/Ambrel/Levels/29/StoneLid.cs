/// <summary>Thirteen stones that touch only at their corners. Two that touch change places.</summary>
sealed class StoneLid : SwappingGame
{
    static readonly int[] home = [3, 0, 4, 1, 7, 8, 9, 2, 5, 12, 10, 11, 6];

    ClickButton[] allBtns; SceneObject[] lights;        // the stones; what shows where one may go

    public StoneLid(RoomPart part, int[] kinds) : base(part, new Touching(kinds)) =>
        Solution = [(1, 3), (0, 1), (4, 7), (2, 7), (5, 8), (9, 12), (6, 12)];

    protected override void Init() => Swap(allBtns, "stone.tap");

    protected override void Mark(int piece)
    {
        foreach (var (place, light) in lights.Index()) light.Active = piece >= 0 && Touching.Touch(Now[piece], place);
    }

    sealed class Touching(int[] kinds) : Slots([.. Enumerable.Range(0, home.Length)], home, kinds)
    {
        const int Columns = 5;

        public override IEnumerable<(int One, int Other)> Moves(Numbers state) => base.Moves(state).Where(pair => Touch(state[pair.One], state[pair.Other]));

        /// <summary>Whether two places do: every other one of the board is a place.</summary>
        public static bool Touch(int one, int other) => Math.Abs(one * 2 % Columns - other * 2 % Columns) == 1 && Math.Abs(one * 2 / Columns - other * 2 / Columns) == 1;
    }
}
