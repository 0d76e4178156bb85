/// <summary>A noodle runs across five tiles. Two of them change places, until it has no gap.</summary>
/// <param name="curCode">Where each tile lies at first.</param>
/// <param name="winCode">Where it belongs.</param>
sealed class NoodleGame(RoomPart part, int[] curCode, int[] winCode) : SwappingGame(part, new Slots(curCode, winCode))
{
    ClickButton[] butMoveS;

    protected override void Init() => Swap(butMoveS, "piece.put", seconds: 1);
}
