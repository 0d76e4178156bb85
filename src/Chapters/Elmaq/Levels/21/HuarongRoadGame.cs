/// <summary>A box of leaves, seen from above. The big hedgehog comes down between logs and apples to the gap in its lower edge.</summary>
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
