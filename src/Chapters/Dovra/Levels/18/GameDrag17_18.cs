/// <summary>Eight parts of one picture on nine fields. The picture continues on the frame around them.</summary>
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
        HasWinSound = false;        // the sound of the cupboard is enough
        Slide(tiles, "piece.slide");
    }
}
