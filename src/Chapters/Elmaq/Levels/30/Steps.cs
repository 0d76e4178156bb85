using static Elmaq_30;
using static Latchlight.AllStep;

static class Elmaq_30_Steps
{
    public static List<RoomStep> All =>
    [
        Step("30_0", "拾取钥匙", Click("GetMc0")),
        Step("30_2_0", "使用钥匙", Use("OpenBtn0", Key)),
        Step("30_2", "拾取指针、连接线", Click("GetMc0")),
        Step("30_7_0", "使用指针", Use("OpenBtn0", ClockHand)),
        Step("30_7_0", "打开时钟", Clue("Elmaq_30_GameInfo0")),
        Step("30_7_0", "拾取光盘", Click("GetMc0")),
        Step("30_1", "查看墙上吉他", Clue("Elmaq_30_Mask3")),
        Step("30_6", "查看门上音符", Clue("Elmaq_30_Mask4")),
        Step("30_4_0", "输入电脑密码", Clue("Elmaq_30_GameInfo1")),
        Step("30_4_0", "点击弹出", Click("OpenBtn0")),
        Step("30_4", "使用光盘", Clue("Elmaq_30_Mask5"), Use("OpenBtn0", Disc)),
        Step("30_4_0_0", "小游戏", Pass),
        Step("30_4", "拾取刻录好的光盘", Click("GetMc0")),
        Step("30_3", "使用连接线", Use("OpenBtn0", Cable)),
        Step("30_5", "使用刻录好的光盘", Use("OpenBtn0", Record)),
        Step("30_5_0", "小游戏1", Pass),
        Step("30_5_1", "小游戏2", Pass),
        Step("30", "逃脱", Click("Next0")),
    ];
}
