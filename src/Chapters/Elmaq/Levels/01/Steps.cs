using static Elmaq_01;
using static Latchlight.AllStep;

static class Elmaq_01_Steps
{
    public static List<RoomStep> All =>
    [
        Step("01_1", "拾取钥匙", Click("GetMc0")),
        Step("01_0", "使用钥匙", Use("OpenBtn0", Key)),
        Step("01_0", "拾取灯泡", Click("GetMc0")),
        Step("01_1", "使用灯泡", Use("OpenBtn0", Bulb)),
        Step("01_1", "拾取宝石", Click("GetMc1")),
        Step("01_1", "拾取齿轮-1", Click("GetMc2")),
        Step("01_1", "拾取宝石座", Click("GetMc3")),
        Step("tool_0", "使用宝石组合", Use("OpenBtn0", Ruby)),
        Step("01_2", "使用宝石组合", Use("OpenBtn0", Amulet)),
        Step("01_4", "拾取徽章", Click("GetMc0")),
        Step("01_3", "使用徽章", Use("OpenBtn0", Badge)),
        Step("01_4", "动物密码", Clue("Elmaq_01_GameInfo0")),
        Step("01_4", "拾取螺丝刀", Click("GetMc1")),
        Step("01_3", "使用螺丝刀", Use("OpenBtn1", Screwdriver)),
        Step("01_3", "拾取齿轮-2", Click("GetMc0")),
        Step("01_5", "使用齿轮", Use("OpenBtn0", Gear)),
        Step("01_5", "小游戏", Pass),
        Step("01", "逃脱", Click("Next0")),
    ];
}
