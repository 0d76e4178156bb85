/// <summary>Seven finger puppets on steps. Each step is as deep as its puppet is tall, so in the end all look over the same line.</summary>
sealed class MatchFaceGame(RoomPart part) : SwappingGame(part, new Slots(pieces: 7))
{
    ClickButton[] itemArr;

    protected override void Init()
    {
        Deal();
        Swap(itemArr, "piece.put");
    }
}
