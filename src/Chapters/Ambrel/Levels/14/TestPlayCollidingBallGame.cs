/// <summary>Three pawns slide over a board until a tree, the edge or another pawn stops them. The crowned one must stop on the crown.</summary>
sealed class TestPlayCollidingBallGame(RoomPart part) : ArrowBlockGame(part, new SlidingBlocks(board, crown, isFar: true))
{
    const string board = """
        #...#...#
        B........
        A.####...
        C........
        #...#...#
        """;
    const string crown = """
        .........
        .........
        .......A.
        .........
        .........
        """;

    ClickButton[] items, arrows;

    protected override void Init()
    {
        SecondsPerCell = .2;
        Slide(items, arrows, "wood.slide");
    }
}
