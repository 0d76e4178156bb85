/// <summary>Six pictures of one parade. The player swaps them until the river runs through all of them.</summary>
sealed class FindLikeGame(RoomPart part) : SwappingGame(part, new Slots([.. Birsk_2.mixedUp], goal: [0, 1, 2, 3, 4, 5]))
{
    // One of these is chosen at random. None has a picture in its right place.
    static readonly int[][] starts = [Birsk_2.mixedUp, [3, 0, 1, 5, 2, 4], [5, 0, 4, 2, 1, 3], [4, 5, 3, 1, 2, 0]];

    ClickButton[] itemArr;

    protected override void Init()
    {
        HasWinSound = false;        // the lantern makes its own sound when it opens
        Deal(() => new([.. starts[QVTool.Random.Range(0, starts.Length)]]));
        Swap(itemArr, "paper.put", seconds: .8);
    }
}
