using static Elmaq_54;
using static Latchlight.AllStep;

static class Elmaq_54_Steps
{
    public static List<RoomStep> All =>
    [
        Step("54_0", "打开柜子", Click("OpenBtn0")),
        Step("54_0", "拾取鼠标", Click("GetMc0")),
        Step("54_1", "撕下便签", Click("OpenBtn0")),
        Step("54_1", "使用鼠标", Use("OpenBtn3", Mouse)),
        Step("54_1_0", "点击进入", Click("OpenBtn0")),
        Step("54_1_0", "点击输入密码", Click("OpenBtn1")),
        Step("54_1_0", "密码输入30841", Clue("Elmaq_54_GameInfo0")), // a digit for each sign, from 0
        Step("54_1_0", "打开图片", Click("OpenBtn2")),
        Step("54_2_1", "按下牙齿密码输入", Clue("Elmaq_54_GameInfo1")),
        Step("54_2_1", "拾取钥匙", Click("GetMc0")),
        Step("54_0", "使用钥匙打开柜子", Use("OpenBtn1", Key)),
        Step("54_0", "拾取X光片", Click("GetMc1")),
        Step("54_3", "拾取小游戏道具_0", Click("GetMc0")),
        Step("54_3", "拾取观片灯开关", Click("GetMc1")),
        Step("54_7", "使用X光片", Use("OpenBtn0", XRay)),
        Step("54_7", "使用观片灯开关", Use("OpenBtn1", Switch)),
        Step("54_6", "密码输入4729", Clue("Elmaq_54_GameInfo2")),
        Step("54_6", "拾取小游戏道具_1", Click("GetMc0")),
        Step("54_4", "小游戏", Clue("Elmaq_54_GameInfo6"), Pass),
        Step("54_5", "查看图形密码提示", Visit),
        Step("54_2_0", "图形密码输入", Clue("Elmaq_54_GameInfo3")),
        Step("54_2", "拾取小游戏道具_3", Click("GetMc0")),
        Step("54_8", "使用小游戏道具", Use("OpenBtn0", GoldTooth)),
        Step("54_8", "小游戏", Pass),
        Step("54", "逃脱", Click("Next0")),
    ];
}
