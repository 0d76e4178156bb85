using static Elmaq_53;
using static Latchlight.AllStep;

static class Elmaq_53_Steps
{
    public static List<RoomStep> All =>
    [
        Step("53_0", "拾取撬棍", Click("GetMc0")),
        Step("53_1", "使用撬棍", Use("OpenBtn0", Crowbar)),
        Step("53_1", "拾取课铃", Click("GetMc0")),
        Step("53_2", "查看课表", Click("OpenBtn0")),
        Step("53_3", "使用课铃", Use("OpenBtn0", ClassBell)),
        Step("53_3_0", "时钟转动11:10", Clue("Elmaq_53_GameInfo1")),
        Step("53_0", "拾取本子", Click("GetMc1")),
        Step("53_1_0", "密码输入25043", Clue("Elmaq_53_GameInfo0")), // a digit for each sign, from 0
        Step("53_1", "拾取小游戏道具", Click("GetMc1")),
        Step("53_8", "使用小游戏道具", Use("OpenBtn0", Chalk)),
        Step("53_8", "小游戏", Pass),
        Step("53_4", "拾取锤子", Click("GetMc0")),
        Step("53_4", "拾取钥匙", Click("GetMc1")),
        Step("53_5", "使用钥匙拉闸灭火", Use("OpenBtn0", BarrelKey)),
        Step("53_7", "查看大门密码提示CHAFD", Clue("Elmaq_53_Mask1")), // a letter for each sign, from A
        Step("53_6", "使用锤子", Use("OpenBtn0", Hammer)),
        Step("53_6_0", "输入密码CHAFD", Clue("Elmaq_53_GameInfo2")),
        Step("53_6", "拾取大门钥匙", Click("GetMc0")),
        Step("53_7", "使用钥匙开门", Use("OpenBtn0", GateKey)),
        Step("53", "逃脱", Click("Next0")),
    ];
}
