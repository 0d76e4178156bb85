using static Elmaq_13;
using static Latchlight.AllStep;

static class Elmaq_13_Steps
{
    public static List<RoomStep> All =>
    [
        Step("13_0", "查看画", Clue("Elmaq_13_Mask0")),
        Step("13_1", "拾取宝石", Click("GetMc0")),
        Step("13_2_0", "使用宝石", Use("OpenBtn0", Gem)),
        Step("13_2_0", "摆放宝石-黄红绿蓝", Clue("Elmaq_13_GameInfo0")),
        Step("13_2", "拾取齿轮", Click("GetMc0")),
        Step("13_3", "拾取提示纸", Click("GetMc0")),
        Step("13_3_0", "使用齿轮", Use("OpenBtn0", Gear)),
        Step("13_3_0", "齿轮小游戏", Clue("Elmaq_13_GameInfo2")),
        Step("13_3", "拾取电池", Click("GetMc1")),
        Step("13_4", "点击翻转闹钟", Click("OpenBtn0")),
        Step("13_4", "点击打开闹钟", Click("OpenBtn1")),
        Step("13_4", "使用电池", Use("OpenBtn2", Battery)),
        Step("13_4_0", "闹钟小游戏", Pass),
        Step("13", "拿开地毯", Click("OpenBtn0")),
        Step("13_5", "查看画猫窝数字", Clue("Elmaq_13_Mask2")),
        Step("13_6", "打开台灯", Click("OpenBtn0")),
        Step("13_7_0", "输入密码-7294", Clue("Elmaq_13_GameInfo1")),
        Step("13", "逃脱", Click("Next0")),
    ];
}
