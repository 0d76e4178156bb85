/// <summary>Seven finger puppets on steps. Each step is as deep as its puppet is tall, so in the end all heads are level.</summary>
sealed class MatchFaceGame(RoomPart part) : SwappingGame(part, new Slots(pieces: 7))
{
    ClickButton[] itemArr;

    protected override void Init()
    {
        Deal(places => places[3] == Ambrel_15_6.bare[0] && places[5] == Ambrel_15_6.bare[1]);
        Swap(itemArr, "piece.put", seconds: .8);
    }
}
