/// <summary>A shelf packed with linen. The box that is wanted must come out at the gap in its right side.</summary>
/// <param name="board">A view has two of them: a hat box, then a music box.</param>
sealed class RoomKlotskiGame(RoomPart part, int board) : BlockGame(part, new SlidingBlocks(board == 0 ? hats : music, gap))
{
    const string hats = """
        ...D.G#
        .CCD.G#
        AAB..G.
        ..B.FF#
        .E....#
        .E.HHH#
        """;
    const string music = """
        CC...D#
        .B..HD#
        .BAAHI.
        EEF.HI#
        ..F..I#
        ..FGG.#
        """;
    const string gap = """
        .......
        .......
        .....AA
        .......
        .......
        .......
        """;

    ClickButton[][] piece;

    protected override void Init()
    {
        Slide(piece[board], "wood.slide");
        Solution = board == 0
            ? [(1, Side.Down), (0, Side.Right), (0, Side.Right), (0, Side.Right), (5, Side.Left), (6, Side.Down), (6, Side.Down), (7, Side.Left), (6, Side.Down), (0, Side.Right), (0, Side.Right)]
            : [(0, Side.Up), (5, Side.Up), (6, Side.Left), (7, Side.Down), (0, Side.Right), (7, Side.Down), (0, Side.Down), (8, Side.Down), (0, Side.Right), (0, Side.Right)];
    }
}
