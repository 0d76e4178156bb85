/// <summary>Four snowflakes slide over a frozen pane until ice or another one stops them. All must come to rest in the clear step in its middle.</summary>
sealed class MoveSnowflakeToGroove(RoomPart part) : ArrowBlockGame(part, new SlidingBlocks(pane, groove, isFar: true))
{
    const string pane = """
        #########
        #.A.....#
        #.......#
        #..#..B.#
        #.C..#..#
        #.......#
        #.....D.#
        #########
        """;
    const string groove = """
        .........
        .........
        .........
        ....**...
        ...**....
        .........
        .........
        .........
        """;

    ClickButton[] btns, arrows;

    protected override void Init()
    {
        Solution =
        [
            (0, Side.Right), (1, Side.Left), (3, Side.Left), (1, Side.Down), (3, Side.Right), (1, Side.Up), (0, Side.Left), (0, Side.Down), (2, Side.Right), (1, Side.Down), (3, Side.Up),
        ];
        Slide(btns, arrows, "pvr_xuehuayidong");
    }
}
