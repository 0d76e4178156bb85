/// <summary>A picture in nine tiles, three by three. The player swaps tiles until it is whole. Two tiles of plain sky look the same.</summary>
/// <param name="start">The place of each tile.</param>
sealed class Lev14PictureGame(RoomPart part, int[] start)
    : SwappingGame(part, new Slots(start, goal: [0, 1, 2, 3, 4, 5, 6, 7, 8], kinds: [0, 1, 0, 3, 4, 5, 6, 7, 8]))
{
    ClickButton[] itemArr;

    protected override void Init() => Swap(itemArr, "stone.tap", seconds: .7);
}
