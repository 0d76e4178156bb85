using static Elmaq_09;
using static Latchlight.AllStep;

static class Elmaq_09_Steps
{
    public static List<RoomStep> All =>
    [
        Step("09_0", "拾取棒槌", Click("GetMc0")),
        Step("09_0", "拾取拐杖糖果1", Click("GetMc1")),
        Step("09_2", "使用棒槌", Use("OpenBtn0", Mallet)),
        Step("09_2", "敲鼓", Click("OpenBtn1")),
        Step("09_2", "拾取核桃", Click("GetMc0")),
        Step("09_2", "使用核桃", Use("OpenBtn2", Walnut)),
        Step("09_2", "拾取打开的核桃", Click("GetMc1")),
        Step("09_3", "使用打开的核桃", Use("OpenBtn0", OpenWalnut)),
        Step("09_3", "拾取拐杖糖果2", Click("GetMc0")),
        Step("09_4", "使用拐杖糖果", Use("OpenBtn0", CandyCane)),
        Step("09_4", "拾取金币", Click("GetMc0")),
        Step("09_1", "使用金币", Use("OpenBtn0", GoldCoin)),
        Step("09_1", "获得红球", Click("GetMc0")),
        Step("tool_0", "打开红球", Click("OpenBtn0")),
        Step("tool_0", "获得提示纸", Click("GetMc0")),
        Step("09_0_0", "密码输入37185", Clue("Elmaq_09_GameInfo0")),
        Step("09_0", "获得剪刀和徽章0", Click("GetMc0")),
        Step("09_5", "使用剪刀", Use("OpenBtn0", Scissors)),
        Step("09_5", "拾取徽章1", Click("GetMc0")),
        Step("09_5", "使用剪刀", Use("OpenBtn1", Scissors)),
        Step("09_5", "拾取水晶球", Click("GetMc1")),
        Step("09_6", "使用水晶球", Use("OpenBtn0", CrystalBall)),
        Step("09_6", "拾取徽章2", Click("GetMc0")),
        Step("09_7", "使用徽章", Use("OpenBtn0", Badge)),
        Step("09_7", "跳过小游戏", Pass),
        Step("09", "下一关", Click("Next0")),
    ];
}
