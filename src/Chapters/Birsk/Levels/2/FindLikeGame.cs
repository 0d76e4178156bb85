/// <summary>Six pictures of one parade change places, until the river runs through all of them.</summary>
sealed class FindLikeGame(RoomPart part) : SwappingGame(part, new Slots([.. Birsk_2.mixedUp], goal: [0, 1, 2, 3, 4, 5]))
{
    ClickButton[] itemArr;

    protected override void Init()
    {
        Deal();
        Swap(itemArr, "paper.put");
    }
}
