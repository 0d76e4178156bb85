using static Elmaq_03;
using static Latchlight.AllStep;

static class Elmaq_03_Steps
{
    public static List<RoomStep> All =>
    [
        Step("03_2", "拾取香包", Click("GetMc0")),
        Step("03_0", "使用香包", Use("OpenBtn0", Sachet)),
        Step("03_0", "拾取线圈1", Click("GetMc0")),
        Step("03_1_0", "密码42635", Clue("Elmaq_03_GameInfo0")),
        Step("03_1", "拾取线圈2", Click("GetMc0")),
        Step("03_3", "使用线圈", Use("OpenBtn0", Spool)),
        Step("03_3_0", "小游戏", Pass),
        Step("03_3", "拾取面料", Click("GetMc0")),
        Step("03_4", "查看面料提示", Clue("Elmaq_03_Mask0")),
        Step("03_5", "使用面料小样", Use("OpenBtn0", Sample)),
        Step("03_5", "按顺序摆放面料", Clue("Elmaq_03_GameInfo1")),
        Step("03_5", "拾取钥匙", Click("GetMc0")),
        Step("03_6", "使用钥匙", Use("OpenBtn0", Key)),
        Step("03", "逃脱", Click("Next0")),
    ];
}
