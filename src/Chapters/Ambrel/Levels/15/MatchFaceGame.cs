/// <summary>Seven finger puppets on steps. Each step is as deep as its puppet is tall, so in the end all look over the same line.</summary>
sealed class MatchFaceGame(RoomPart part) : SwappingGame(part, new Slots(starts[QVTool.Random.Range(0, starts.Length)], goal: [0, 1, 2, 3, 4, 5, 6]))
{
    static readonly int[][] starts = [[4, 6, 1, 5, 0, 2, 3], [5, 3, 6, 0, 2, 4, 1], [3, 5, 0, 6, 1, 2, 4], [6, 2, 4, 1, 5, 3, 0]];

    ClickButton[] itemArr;

    protected override void Init() => Swap(itemArr, "piece.put", places: [.. itemArr.Select(puppet => puppet.Home)]);
}
