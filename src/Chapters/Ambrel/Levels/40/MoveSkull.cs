/// <summary>Four masks change places, until the figure on each collar runs on over the chin above it.</summary>
sealed class MoveSkull(RoomPart part) : SwappingGame(part, new Slots(starts[QVTool.Random.Range(0, starts.Length)], goal: [0, 1, 2, 3]))
{
    static readonly int[][] starts = [[1, 2, 3, 0], [2, 3, 1, 0], [3, 0, 1, 2], [1, 3, 0, 2], [2, 0, 3, 1], [3, 2, 0, 1]];     // none hangs right

    ClickButton[] maskArr;

    protected override void Init() => Swap(maskArr, "piece.put", places: [.. maskArr.Select(mask => mask.Home)]);
}
