/// <summary>A supper box full of twigs, leaves and nuts that slide only the way they lie. The carrot must come out at the gap on the right.</summary>
sealed class HuaManager(RoomPart part) : BlockGame(part, new SlidingBlocks(box, gap, isAlong: true))
{
    const string box = """
        ....BD.
        O.NNBD.
        OJJJPPF
        QQAM.EF
        .IAM.EF
        LIAMKKC
        LIHHGGC
        """;
    const string gap = """
        .......
        .......
        .......
        .....QQ
        .......
        .......
        .......
        """;

    ClickButton[] clickButAllS;

    protected override void Init() => Slide(clickButAllS, "wood.tap");
}
