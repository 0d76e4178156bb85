/// <summary>A harbour full of barges that can only slide lengthwise. The mail boat starts at the left edge and must reach the gap in the quay.</summary>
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

    const string solved = """
        DDDJI.
        HG.JI.
        HG...L
        CCKFFF
        AAKBB.
        ..KEEE
        """;

    ClickButton[] baseBtns;

    protected override Numbers SolvedState => Rules.Solved(Now) ? Now : new SlidingBlocks(solved).Start;

    protected override void Init()
    {
        HasWinSound = false;        // the sound of the mail boat is enough
        Slide(baseBtns, "wisk_52_muban");
    }

    protected override void Sound((int Piece, Side Side) move)
    {
        if (move.Piece == baseBtns.Length - 1) PlayNewSound("wisk_52_chuan2");
        else base.Sound(move);
    }
}
