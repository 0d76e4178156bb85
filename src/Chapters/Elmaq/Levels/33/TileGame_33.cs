/// <summary>The tiles of a picture. The player swaps two at a time, until all are in order, row by row.</summary>
/// <param name="places">The place of each tile at first.</param>
sealed class TileGame_33(RoomPart part, int[] places) : SwappingGame(part, new Slots(places, goal: [.. Enumerable.Range(0, places.Length)]))
{
    ClickButton[] clickButtons;

    protected override void Init()
    {
        HasWinSound = false;        // the table makes its own sound when it opens
        Swap(clickButtons, "piece.put");
    }
}
