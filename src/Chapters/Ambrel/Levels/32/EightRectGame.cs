/// <summary>Eight tiles of the zoo's map slide round a gap. The map is whole when the gap is in the middle, where the board has its pond.</summary>
/// <param name="start">The field where each tile starts, counted row by row from the upper left.</param>
/// <param name="goal">The field where each tile belongs.</param>
sealed class EightRectGame(RoomPart part, int[] start, int[] goal) : SlidingGame(part, new TileField(3, 3, start, goal))
{
    ClickButton[] itemArr;

    protected override Numbers SolvedState => new([.. goal]);

    protected override void Init()
    {
        HasWinSound = false;        // the magic makes its own sound
        Slide(itemArr, columns: 3, rows: 3, "sarn_shimocaduan", seconds: .5, lands: false);
    }
}
