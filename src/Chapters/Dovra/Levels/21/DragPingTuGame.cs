/// <summary>Five pieces of a picture on three by three fields. The player pulls them along free fields until they show who lives in the crate.</summary>
/// <param name="firstCells">The field of each piece at the start, row by row from the upper left.</param>
sealed class DragPingTuGame(RoomPart part, int[] firstCells) : SlidingGame(part, new Sites(Sites.Grid(3, 3), firstCells, winData))
{
    static readonly int[] winData = [3, 5, 4, 6, 8];

    ClickButton[] clickButtonS; ClickButton board;

    protected override void Init() => Slide(clickButtonS, columns: 3, rows: 3, "piece.slide", board);
}
