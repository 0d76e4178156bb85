/// <summary>A noodle runs across five tiles. Two tiles at a time swap places until the noodle has no gap.</summary>
/// <param name="curCode">The place of each tile at the start.</param>
/// <param name="winCode">The place of each tile in the solution.</param>
sealed class NoodleGame(RoomPart part, int[] curCode, int[] winCode) : SwappingGame(part, new Slots(curCode, winCode))
{
    ClickButton[] butMoveS;

    protected override void Init() => Swap(butMoveS, "piece.put", seconds: 1);
}
