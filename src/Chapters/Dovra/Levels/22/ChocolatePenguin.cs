/// <summary>Eight pieces of chocolate slide on nine fields until they show a penguin. The ninth piece, a corner, has been eaten.</summary>
/// <param name="start">The field of each piece at the start, row by row from the upper left.</param>
sealed class ChocolatePenguin(RoomPart part, int[] start, int[] goal) : SlidingGame(part, new TileField(3, 3, start, goal))
{
    ClickButton[] butMoveItemS; ClickButton wholeBar;

    protected override void Init()
    {
        (TipsButton, GameInfoName) = (wholeBar, "Dovra_22_GameInfo2");
        Slide(butMoveItemS, columns: 3, rows: 3, "piece.slide", seconds: .5);
    }
}
