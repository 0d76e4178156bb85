/// <summary>Four masks change places, until the figure on each collar runs on over the chin above it.</summary>
sealed class MoveSkull(RoomPart part) : SwappingGame(part, new Slots(pieces: 4))
{
    ClickButton[] maskArr;

    protected override void Init()
    {
        Deal();
        Swap(maskArr, "piece.put");
    }
}
