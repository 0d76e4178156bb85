/// <summary>A box of leaves, seen from above. The player moves logs and apples aside until the big hedgehog reaches the gap in the lower edge.</summary>
sealed class HuarongRoadGame(RoomPart part) : BlockGame(part, new SlidingBlocks(box, gap))
{
    const string box = """
        GAAI
        HAAJ
        CFKD
        CBED
        .BE.
        """;
    const string gap = """
        ....
        ....
        ....
        .AA.
        .AA.
        """;

    ClickButton[] baseButtons;

    protected override void Init() => Slide(baseButtons, "wisk_21_huarondao");
}
