using static Elmaq_11;
using static Latchlight.AllStep;

static class Elmaq_11_Steps
{
    public static List<RoomStep> All =>
    [
        Step("11_0", "拾取硬币-1", Click("GetMc0")),
        Step("11_0", "拾取硬币-2", Click("GetMc1")),
        Step("11_3", "拾取硬币-3", Click("GetMc0")),
        Step("11_1", "使用硬币", Use("OpenBtn0", Coin)),
        Step("11_3_0", "输入密码", Clue("Elmaq_11_GameInfo0")),
        Step("11_3", "拾取摇杆-1", Click("GetMc1")),
        Step("11_2", "查看足球序号", Click("OpenBtn0"), Click("OpenBtn1"), Click("OpenBtn2"), Click("OpenBtn3"), Click("OpenBtn4")),
        Step("11_4_0", "查看冰箱", Visit),
        Step("11_4_1", "输入密码", Clue("Elmaq_11_GameInfo1")),
        Step("11_4", "拾取摇杆-2", Click("GetMc0")),
        Step("11_5", "查看游戏提示纸", Visit),
        Step("11_0", "使用摇杆", Use("OpenBtn0", Lever)),
        Step("11_0", "输入摇杆密码", Clue("Elmaq_11_GameInfo2")),
        Step("11_0", "拾取钥匙", Click("GetMc2")),
        Step("11_6", "使用钥匙", Use("OpenBtn0", Key)),
        Step("11_6_0", "玩游戏", Pass),
        Step("11", "逃脱", Click("Next0")),
    ];
}
