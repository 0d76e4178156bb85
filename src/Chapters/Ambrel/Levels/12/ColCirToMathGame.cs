/// <summary>Nine round sweets in a gate. Two change places, until the garland of icing runs on over all of them; one that is at home shines.</summary>
sealed class ColCirToMathGame(RoomPart part) : SwappingGame(part, new Slots(starts[QVTool.Random.Range(0, starts.Length)], goal: [0, 1, 2, 3, 4, 5, 6, 7, 8]))
{
    static readonly int[][] starts = [[4, 6, 1, 8, 3, 0, 5, 2, 7], [7, 3, 5, 0, 8, 6, 2, 4, 1], [5, 8, 3, 7, 2, 1, 4, 0, 6]];

    ClickButton[] itemArr; SceneObject[] lightMc;

    protected override void Init() => Swap(itemArr, "piece.put", places: [.. itemArr.Select(sweet => sweet.Home)]);

    protected override void Look(Numbers now)
    {
        for (int i = 0; i < lightMc.Length; i++) lightMc[i].Active = now[i] == i;
    }
}
