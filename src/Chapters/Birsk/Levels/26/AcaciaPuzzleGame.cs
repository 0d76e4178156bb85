/// <summary>A picture in nine pieces, three in a row. The player swaps neighbours.</summary>
/// <param name="start">The place of each piece at first.</param>
sealed class AcaciaPuzzleGame(RoomPart part, int[] start) : SwappingGame(part, new Neighbours(3, start))
{
    ClickButton[] btns;

    protected override void Init()
    {
        HasWinSound = false;        // the writing makes its own sound when it appears
        Swap(btns, "piece.put").Choice.Misfit = Misfit.EndsChoice;
    }
}
