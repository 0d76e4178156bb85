/// <summary>A portrait in twelve tiles, in three rows of four. The player swaps tiles until it is whole.</summary>
/// <param name="start">The place of each tile.</param>
sealed class Room9PuzzleGame(RoomPart part, int[] start) : SwappingGame(part, new Slots(start, goal: [.. Enumerable.Range(0, start.Length)]))
{
    public ClickButton[] btns;

    protected override void Init() => Swap(btns, "piece.put");
}
