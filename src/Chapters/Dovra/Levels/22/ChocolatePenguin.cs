/// <summary>Eight of nine pieces of chocolate slide until a penguin is whole. His corner piece was eaten long ago.</summary>
/// <param name="start">The place of each piece at first; the places are counted from the upper left.</param>
sealed class ChocolatePenguin(RoomPart part, int[] start, int[] goal) : SlidingGame(part, new TileField(3, 3, start, goal))
{
    ClickButton[] butMoveItemS; ClickButton wholeBar;

    protected override void Init()
    {
        (TipsButton, GameInfoName) = (wholeBar, "Dovra_22_GameInfo2");
        Slide(butMoveItemS, columns: 3, rows: 3, "piece.slide", seconds: .5);
    }
}
