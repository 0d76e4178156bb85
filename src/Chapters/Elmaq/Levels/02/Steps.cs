using static Elmaq_02;
using static Latchlight.AllStep;

static class Elmaq_02_Steps
{
    public static List<RoomStep> All =>
    [
        Step("02_0", "拾取棋子", Click("GetMc0")),
        Step("02_1", "使用棋子", Use("OpenBtn0", Pawn)),
        Step("02_1", "棋子小游戏", Pass),
        Step("02_1", "拾取纸张", Click("GetMc0")),
        Step("02_2", "拾取灯泡", Click("OpenBtn0")),
        Step("02_3", "使用灯泡", Use("OpenBtn0", Bulb)),
        Step("02_3_0", "切换灯光", Click("OpenBtn0")),
        Step("02_3", "使用纸张1", Clue("Elmaq_02_Mask3"), Use("OpenBtn1", SunMask)),
        Step("02_3_0", "切换灯光", Click("OpenBtn1")),
        Step("02_3", "使用纸张2", Clue("Elmaq_02_Mask4"), Use("OpenBtn1", MoonMask)),
        Step("02_4", "调整猫头鹰眼睛", Clue("Elmaq_02_GameInfo0")),
        Step("02_4", "拾取钥匙", Click("GetMc0")),
        Step("02_2", "使用钥匙", Use("OpenBtn1", StableKey)),
        Step("02_2", "拾取马", Click("GetMc0")),
        Step("02_5", "查看壁画", Clue("Elmaq_02_Mask0")),
        Step("02_6", "使用马", Use("OpenBtn0", Horse)),
        Step("02_6", "调整摆件位置", Clue("Elmaq_02_GameInfo1")),
        Step("02", "逃脱", Click("Next0")),
    ];
}
