/// <summary>Two buttons slide across a lid until a patch, the edge or the other button stops them. The big one must stop in the buttonhole.</summary>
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
        HasWinSound = false;        // the player hears the chest open
        Slide(itemArr, arrows, "wood.slide");
    }
}
