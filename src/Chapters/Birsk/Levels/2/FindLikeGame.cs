/// <summary>Six pictures of one parade change places, until the river runs through all of them.</summary>
sealed class FindLikeGame(RoomPart part) : SwappingGame(part, new Slots([.. Birsk_2.mixedUp], goal: [0, 1, 2, 3, 4, 5]))
{
    // Chance draws one of these: nobody is at home in any.
    static readonly int[][] starts = [Birsk_2.mixedUp, [3, 0, 1, 5, 2, 4], [5, 0, 4, 2, 1, 3], [4, 5, 3, 1, 2, 0]];

    ClickButton[] itemArr;

    protected override void Init()
    {
        HasWinSound = false;        // the lantern is heard to open
        Deal(() => new([.. starts[QVTool.Random.Range(0, starts.Length)]]));
        Swap(itemArr, "paper.put", seconds: .8);
    }
}
