using static Elmaq_21;
using static Latchlight.AllStep;

static class Elmaq_21_Steps
{
    public static List<RoomStep> All =>
    [
        Step("21_0", "点击拿开帽子", Click("OpenBtn0")),
        Step("21_0", "拾取钥匙1", Click("GetMc0")),
        Step("21_1", "打开抽屉1", Use("OpenBtn0", CapKey)),
        Step("21_1", "拾取灯泡", Click("GetMc0")),
        Step("21_1", "拾取钥匙2", Click("GetMc1")),
        Step("21_1", "使用灯泡", Use("OpenBtn1", Bulb)),
        Step("21_1", "拾取指针1", Click("GetMc2")),
        Step("21_3", "拾取秒针2", Click("GetMc0")),
        Step("21_2", "查看提示2", Clue("Elmaq_21_GameInfo5")),
        Step("21_4_0", "使用指针", Use("OpenBtn0", ClockHands)),
        Step("21_4_0", "旋转指针", Clue("Elmaq_21_GameInfo1")),
        Step("21_4_0", "拾取钥匙3", Click("GetMc0")),
        Step("21_3", "点击打开窗帘", Click("OpenBtn0")),
        Step("21_1_1", "输入提示2密码", Clue("Elmaq_21_GameInfo2")),
        Step("21_1", "拾取小游戏道具", Click("GetMc3")),
        Step("21_1_0", "查看提示1", Clue("Elmaq_21_GameInfo4")),
        Step("21_5_0", "根据提示1打开保险箱", Clue("Elmaq_21_GameInfo0")),
        Step("21_5_1", "使用小游戏道具", Use("OpenBtn0", BigHedgehog)),
        Step("21_5_1", "小游戏", Pass),
        Step("21_5", "拾取提示图", Click("GetMc0")),
        Step("21_4_1", "打开电话暗格", Clue("Elmaq_21_GameInfo3")),
        Step("21_4", "拾取钥匙4", Click("GetMc0")),
        Step("21_6", "使用钥匙", Use("OpenBtn0", MushroomKey)),
        Step("21_6", "使用钥匙", Use("OpenBtn1", PearKey)),
        Step("21_6", "使用钥匙", Use("OpenBtn2", AppleKey)),
        Step("21", Click("Next")),
    ];
}
