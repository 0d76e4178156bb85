/// <summary>Four snowflakes slide over a frozen pane until ice or another one stops them. All must come to rest in the clear step in its middle.</summary>
sealed class MoveSnowflakeToGroove(RoomPart part) : ArrowBlockGame(part, new SlidingBlocks(pane, groove, isFar: true))
{
    const string pane = """
        #########
        #.A.....#
        #...D...#
        #..#..B.#
        #.C..#..#
        #.......#
        #.......#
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

    protected override void Init() => Slide(btns, arrows, "pvr_xuehuayidong");
}
