using static Elmaq_14;
using static Latchlight.AllStep;

static class Elmaq_14_Steps
{
    public static List<RoomStep> All =>
    [
        Step("14_0", "拾取把手", Click("GetMc0")),
        Step("14_1", "使用拉杆", Use("OpenBtn0", Handle)),
        Step("14_1", "拾取黄色蜡笔", Click("GetMc0")),
        Step("14_2", "看提示", Visit),
        Step("14_3", "车轮密码", Clue("Elmaq_14_GameInfo5")),
        Step("14_3", "拾取提示纸", Click("GetMc0")),
        Step("14_4", "看提示", Visit),
        Step("14_5", "看提示", Visit),
        Step("14_0_0", "车轮密码", Clue("Elmaq_14_GameInfo4")),
        Step("14_0_0", "拾取红色蜡笔", Click("GetMc0")),
        Step("14_5_0", "使用蜡笔", Use("OpenBtn0", Crayon)),
        Step("14_5_0", "小游戏", Pass),
        Step("14_5_0", "拾取钥匙", Click("GetMc0")),
        Step("14_6", "使用钥匙", Use("OpenBtn0", Key)),
        Step("14", "逃脱", Click("Next0")),
    ];
}
