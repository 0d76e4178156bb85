using static Elmaq_05;
using static Latchlight.AllStep;

static class Elmaq_05_Steps
{
    public static List<RoomStep> All =>
    [
        Step("05_0", "拾取色拉酱", Click("GetMc0")),
        Step("05_0", "拾取火腿", Click("GetMc1")),
        Step("05_1", "拾取生菜", Click("GetMc0")),
        Step("05_1", "拾取番茄", Click("GetMc1")),
        Step("05_1", "拾取小游戏道具", Click("GetMc2")),
        Step("05_2_0", "使用小游戏道具", Use("OpenBtn0", Jewel)),
        Step("05_2_0", "小游戏", Pass),
        Step("05_2", "拾取相机", Click("GetMc0")),
        Step("05_3", "使用面包", Click("OpenBtnBao")),
        Step("05_3", "使用生菜", Use("OpenBtn1", Lettuce)),
        Step("05_3", "使用番茄", Use("OpenBtn0", Tomato)),
        Step("05_3", "使用火腿", Use("OpenBtn2", Ham)),
        Step("05_3", "使用色拉酱", Use("OpenBtn3", Dressing)),
        Step("05_3", "制作汉堡", Clue("Elmaq_05_GameInfo0")),
        Step("05_5", "拾取相机", Click("GetMc0")),
        Step("05_3", "使用相机拍照", Use("OpenBtn4", Camera)),
        Step("05_4", "看提示", Visit),
        Step("05_5", "输入电脑密码", Clue("Elmaq_05_GameInfo1")),
        Step("05_5", "使用相机链接电脑", Clue("Elmaq_05_GameInfo_Use"), Use("OpenBtn0", Camera)),
        Step("05_5", "打卡签到", Clue("Elmaq_05_GameInfo_Use"), Click("OpenBtn2"), Click("OpenBtn4"), Click("OpenBtn3")),
        Step("05_6_0", "输入门口密码", Clue("Elmaq_05_GameInfo2")),
        Step("05", "逃脱", Click("Next0")),
    ];
}
