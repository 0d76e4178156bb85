/// <summary>Two buttons slide over a lid until a patch, the edge or each other stops them. The big one must come to rest in the buttonhole.</summary>
sealed class Lev34GotoTarGame(RoomPart part) : ArrowBlockGame(part, new SlidingBlocks(lid, buttonhole, isFar: true))
{
    const string lid = """
        #..A#B..#
        ......#..
        .#.......
        .....#...
        #.#.....#
        #.......#
        """;
    const string buttonhole = """
        .........
        .........
        .........
        .........
        .....A...
        .........
        """;

    ClickButton[] itemArr, arrows;

    protected override void Init()
    {
        HasWinSound = false;        // the chest is heard to open
        Slide(itemArr, arrows, "wood.slide");
    }
}
