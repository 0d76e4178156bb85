using static Elmaq_39;
using static Latchlight.AllStep;

static class Elmaq_39_Steps
{
    public static List<RoomStep> All =>
    [
        Step("39_6_0", "拾取钥匙", Click("GetMc0")),
        Step("39_0", "使用钥匙", Use("OpenBtn0", Key)),
        Step("39_0_0", "小游戏", Pass),
        Step("39_1", "打开柜子1", Click("OpenBtn0")),
        Step("39_1", "拾取提示图", Click("GetMc0")),
        Step("39_1", "打开柜子2", Click("OpenBtn1")),
        Step("39_1", "拾取钳子", Click("GetMc1")),
        Step("39_1", "打开柜子3", Click("OpenBtn2")),
        Step("39_1", "拾取防毒面具", Click("GetMc2")),
        Step("39_1", "打开柜子4", Click("OpenBtn3")),
        Step("39_1", "拾取行李箱钥匙", Click("GetMc3")),
        Step("39_2", "使用钳子-拾取电台开关", Use("OpenBtn0", Pliers)),
        Step("39_3", "拾取摩斯密码表", Click("GetMc0")),
        Step("39_3", "使用电台开关", Use("OpenBtn0", Switch)),
        Step("39_3_0", "输入摩斯密码", Clue("Elmaq_39_GameInfo1")),
        Step("39_5", "点击打开密码板", Click("OpenBtn0")),
        Step("39_5_0", "输入密码", Clue("Elmaq_39_GameInfo2")),
        Step("39_5", "拾取氧气瓶", Click("GetMc0")),
        Step("39_4", "使用行李箱钥匙", Use("OpenBtn0", TrunkKey)),
        Step("39_4", "拾取防护服", Click("OpenBtn1")),
        Step("39_6", "拾取平板", Click("GetMc0")),
        Step("tool_0", "输入密码解锁平板", Clue("Elmaq_39_GameInfo0")),
        Step("tool_0", "小游戏", Pass),
        Step("tool_0", "使用防毒面具", Use("OpenBtn0", Mask)),
        Step("tool_0", "使用防护服", Use("OpenBtn1", Suit)),
        Step("tool_0", "使用氧气瓶", Use("OpenBtn2", AirBottle)),
        Step("39", "逃脱", Click("Next")),
    ];
}
