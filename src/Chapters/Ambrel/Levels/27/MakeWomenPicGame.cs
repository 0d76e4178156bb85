/// <summary>A picture in nine pieces: what the doll weeps for.</summary>
sealed class MakeWomenPicGame(RoomPart part) : SwappingGame(part, new Slots([.. Ambrel_27_4_2_0.scattered], goal: [0, 1, 2, 3, 4, 5, 6, 7, 8]))
{
    ClickButton[] itemArr;

    protected override void Init()
    {
        Deal();
        Swap(itemArr, "piece.put", seconds: .8);
    }
}
