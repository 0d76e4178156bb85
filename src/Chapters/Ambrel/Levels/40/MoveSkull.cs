/// <summary>Four masks change places, until the figure on each collar runs on over the chin above it.</summary>
sealed class MoveSkull(RoomPart part) : SwappingGame(part, new Slots(pieces: 4))
{
    ClickButton[] maskArr;

    protected override void Init()
    {
        Deal(places => places[3] == Ambrel_40_7.bare);
        Swap(maskArr, "piece.put", seconds: .8);
    }
}
