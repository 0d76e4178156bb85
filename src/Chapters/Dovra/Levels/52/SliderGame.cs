/// <summary>A harbour full of barges that slide only the way they lie. The mail boat at its left end must reach the gap in the quay.</summary>
sealed class SliderGame(RoomPart part) : BlockGame(part, new SlidingBlocks(harbour, goal, isAlong: true))
{
    const string harbour = """
        .G.DDD
        .GKJI.
        L.KJI.
        CCKFFF
        HAABB.
        H.EEE.
        """;
    const string goal = """
        ......
        ......
        .....L
        ......
        ......
        ......
        """;

    ClickButton[] baseBtns;

    protected override void Init()
    {
        HasWinSound = false;        // the mail boat is heard to sail on
        Slide(baseBtns, "wisk_52_muban");
    }

    protected override void Sound((int Piece, Side Side) move)
    {
        if (move.Piece == baseBtns.Length - 1) PlayNewSound("wisk_52_chuan2");
        else base.Sound(move);
    }
}
