/// <summary>The tiles of a picture, two of which change places. It is won when each is home, row by row.</summary>
/// <param name="places">The place of each tile at first.</param>
sealed class TileGame_33(RoomPart part, int[] places) : SwappingGame(part, new Slots(places, goal: [.. Enumerable.Range(0, places.Length)]))
{
    ClickButton[] clickButtons;

    protected override void Init()
    {
        HasWinSound = false;        // the table is heard to open
        Swap(clickButtons, "piece.put");
    }
}
