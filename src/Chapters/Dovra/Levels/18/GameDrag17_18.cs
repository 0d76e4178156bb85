/// <summary>Eight parts of one picture on nine fields. It runs on across its frame, and there it must meet.</summary>
sealed class GameDrag17_18(RoomPart part) : BlockGame(part, new SlidingBlocks(start, goal))
{
    const string start = """
        E.H
        AGB
        DFC
        """;
    const string goal = """
        ABC
        DEF
        GH.
        """;

    ClickButton[] tiles;

    protected override void Init()
    {
        HasWinSound = false;        // the cupboard is heard to open
        Slide(tiles, "piece.slide");
    }
}
