/// <summary>Thirteen stones that touch only at their corners. The player can swap two that touch.</summary>
sealed class StoneLid : SwappingGame
{
    static readonly int[] home = [3, 4, 1, 5, 6, 0, 2, 12, 10, 7, 11, 8, 9];

    ClickButton[] allBtns;      // the stones
    SceneObject[] lights;       // where the chosen stone may go

    public StoneLid(RoomPart part, int[] kinds) : base(part, new Touching(kinds)) =>
        Solution = [(3, 5), (0, 5), (4, 6), (2, 6), (1, 2), (7, 9), (8, 10), (10, 11), (7, 12)];

    protected override void Init() => Swap(allBtns, "stone.tap");

    protected override void Mark(int piece)
    {
        foreach (var (place, light) in lights.Index()) light.Visible = piece >= 0 && Touching.Touch(Now[piece], place);
    }

    sealed class Touching(int[] kinds) : Slots([.. Enumerable.Range(0, home.Length)], home, kinds)
    {
        const int Columns = 5;

        public override IEnumerable<(int One, int Other)> Moves(Numbers state) => base.Moves(state).Where(pair => Touch(state[pair.One], state[pair.Other]));

        /// <summary>True if two places touch. Every other field of the board is a place.</summary>
        public static bool Touch(int one, int other)
        {
            int across = one * 2 % Columns - other * 2 % Columns, down = one * 2 / Columns - other * 2 / Columns;
            return Math.Abs(across) == 1 && Math.Abs(down) == 1;
        }
    }
}
