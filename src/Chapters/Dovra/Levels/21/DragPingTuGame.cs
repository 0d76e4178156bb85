/// <summary>Five pieces of a picture on three by three fields. Each is pulled along free fields until all show who lives in the crate.</summary>
/// <param name="firstCells">The field of each piece at first, counted from the upper left row by row.</param>
sealed class DragPingTuGame(RoomPart part, int[] firstCells) : SlidingGame(part, new Sites(Sites.Grid(3, 3), firstCells, winData))
{
    static readonly int[] winData = [3, 5, 4, 6, 8];

    ClickButton[] clickButtonS;

    protected override void Init() => Slide(clickButtonS, columns: 3, rows: 3, "piece.slide");
}
