/// <summary>Four masks. The player swaps them until the figure on each collar continues on the chin above it.</summary>
sealed class MoveSkull(RoomPart part) : SwappingGame(part, new Slots(pieces: 4))
{
    ClickButton[] maskArr;

    protected override void Init()
    {
        Deal(places => places[3] == Ambrel_40_7.bare);
        Swap(maskArr, "piece.put", seconds: .8);
    }
}
