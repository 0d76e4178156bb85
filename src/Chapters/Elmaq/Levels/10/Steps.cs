using static Elmaq_10;
using static Latchlight.AllStep;

static class Elmaq_10_Steps
{
    public static List<RoomStep> All =>
    [
        Step("10_0", "拾取画", Click("GetMc0")),
        Step("10_0", "拾取塑料鱼", Click("GetMc1")),
        Step("10_2", "使用塑料鱼", Use("OpenBtn0", PlasticFish)),
        Step("10_2", "拾取门口钥匙-1", Click("GetMc0")),
        Step("10_1", "拾取口香糖", Click("GetMc0")),
        Step("10_3", "使用口香糖", Use("OpenBtn0", Gum)),
        Step("10_3", "使用画", Use("OpenBtn1", Painting)),
        Step("10_3", "摆放画", Clue("Elmaq_10_GameInfo0")),
        Step("10_3", "拾取箱子钥匙", Click("GetMc0")),
        Step("10_2", "使用箱子钥匙", Use("OpenBtn1", LockerKey)),
        Step("10_2", "拾取鱼饵", Click("GetMc1")),
        Step("10_4", "摆放鱼竿长度", Clue("Elmaq_10_GameInfo1")),
        Step("10_4", "拾取鱼竿", Click("GetMc0")),
        Step("tool_0", "组合鱼竿和鱼饵", Use("OpenBtn0", Worm)),
        Step("10_5", "使用鱼竿", Use("OpenBtn0", BaitedRod)),
        Step("10_6_0", "使用零件", Use("OpenBtn0", Wheel)),
        Step("10_6_0", "小游戏", Pass),
        Step("10_6", "拾取门口钥匙-2", Click("GetMc0")),
        Step("10_7", "使用零件", Use("OpenBtn0", FishKey)),
        Step("10", "逃脱", Click("Next0")),
    ];
}
