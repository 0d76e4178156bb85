/// <summary>Flat wooden shapes on a board of round and square pegs. A shape has a hole for each peg that it covers, and only fits where all holes match.
/// The game is won when all ten shapes are on the board.</summary>
/// <param name="pegs">The kind of each peg, row by row.</param>
/// <param name="cells">For each shape, the pegs that it covers on the solved board, starting with its first hole.
/// The kinds of these pegs are those of its holes.</param>
sealed class BuildingBlockGame(RoomPart part, int[] pegs, int[][] cells) : PackingGame(part, new Packing(columns: 8, pegs, cells))
{
    ClickButton[] blocks; ClickButton ground;

    protected override void Init()
    {
        Pace = .5;
        Pack(blocks, "wisk_49_jimu", ground);
    }
}
