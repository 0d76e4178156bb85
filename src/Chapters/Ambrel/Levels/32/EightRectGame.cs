/// <summary>The map of the zoo: eight tiles round a gap. It is whole when the gap lies in the middle, where the board has its pond.</summary>
/// <param name="start">The field of each tile at first, counted from the upper left row by row.</param>
/// <param name="goal">The field where it belongs.</param>
sealed class EightRectGame(RoomPart part, int[] start, int[] goal) : SlidingGame(part, new TileField(3, 3, start, goal))
{
    ClickButton[] itemArr;

    protected override void Init()
    {
        HasWinSound = false;        // magic is heard
        Slide(itemArr, columns: 3, rows: 3, "sarn_shimocaduan", seconds: .5, lands: false);
    }
}
