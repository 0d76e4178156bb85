/// <summary>Dice on nine fields. Each column and each row must make its sum. The player swaps two dice, or moves one to a free field.</summary>
/// <param name="values">The pips of each die.</param>
/// <param name="start">The field of each die, then the free fields.</param>
/// <param name="goal">The field of each die in the solution, then the free fields.</param>
/// <param name="winValueSeting">The sums of the columns, then of the rows.</param>
sealed class DiceSumGame(RoomPart part, int[] values, int[] start, int[] goal, int[] winValueSeting)
    : SwappingGame(part, new Dice(values, start, goal, winValueSeting))
{
    ClickButton[] dices; Anim[] showLights;     // the last ones are the free fields
    SceneObject rightSums;                      // the lamps at the ends of the columns and rows, which light up together

    protected override void Init() => Swap(dices, "wisk_18_touzi", showLights, free: start.Length - values.Length);

    protected override void Look(Numbers state) => rightSums.Visible = Rules.Solved(state);

    sealed class Dice(int[] values, int[] start, int[] goal, int[] sums) : Slots(start, goal)
    {
        static readonly int[][] checkWinSeting = [[0, 3, 6], [1, 4, 7], [2, 5, 8], [0, 1, 2], [3, 4, 5], [6, 7, 8]];

        public override bool Solved(Numbers state) =>
            checkWinSeting.Select(line => line.Sum(field => values.ElementAtOrDefault(state.IndexOf(field)))).SequenceEqual(sums);
    }
}
