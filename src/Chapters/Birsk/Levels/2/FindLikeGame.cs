/// <summary>Six pictures of one parade change places, until the river runs through all of them.</summary>
sealed class FindLikeGame(RoomPart part) : SwappingGame(part, new Slots(starts[QVTool.Random.Range(0, starts.Length)], goal: [0, 1, 2, 3, 4, 5]))
{
    static readonly int[][] starts = [[2, 5, 3, 4, 0, 1], [3, 0, 1, 5, 2, 4], [5, 0, 4, 2, 1, 3], [4, 5, 3, 1, 2, 0]];

    ClickButton[] itemArr;

    protected override void Init() => Swap(itemArr, "paper.put", places: [.. itemArr.Select(picture => picture.Home).OrderBy(place => place.X)]);
}
