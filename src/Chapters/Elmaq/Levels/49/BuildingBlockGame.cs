/// <summary>Flat shapes of wood on a board of round and square pegs. Each has holes for those that it covers, and lies only where all of them fit; it is won when all ten do.</summary>
/// <param name="pegs">The kind of each peg, row by row.</param>
/// <param name="cells">For each shape the pegs that it covers in the solved board, its first one first. Their kinds are those of its holes.</param>
sealed class BuildingBlockGame(RoomPart part, int[] pegs, int[][] cells) : PackingGame(part, new Packing(columns: 8, pegs, cells))
{
    ClickButton[] blocks; ClickButton ground;

    protected override void Init()
    {
        Pace = .5;
        Pack(blocks, "wisk_49_jimu", ground);
    }
}
