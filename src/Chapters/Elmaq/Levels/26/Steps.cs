using static Elmaq_26;
using static Latchlight.AllStep;

static class Elmaq_26_Steps
{
    public static List<RoomStep> All =>
    [
        Step("26_3", "拾取铁片道具", Click("GetMc0")),
        Step("26_5", "使用铁片", Use("OpenBtn0", Plate)),
        Step("26_5", "华容道游戏", Pass),
        Step("26_0", "拾取识别卡", Click("GetMc0")),
        Step("26_5", "华容道游戏2", Pass),
        Step("26_0", "拾取圆球道具", Click("GetMc1")),
        Step("26_5", "华容道游戏3", Pass),
        Step("26_0", "拾取笔记本", Click("GetMc2")),
        Step("26_1", "输入开关密码", Clue("Elmaq_26_GameInfo0")),
        Step("26_6", "使用小球道具", Use("OpenBtn0", Ball)),
        Step("26_6", "玩小球游戏", Pass),
        Step("26_6", "拾取机翼道具", Click("GetMc0")),
        Step("26_3", "看屏幕密码提示", Visit),
        Step("26_3", "使用机翼", Use("OpenBtn0", Wing)),
        Step("26_2", "使用识别卡", Use("OpenBtn0", Card)),
        Step("26_2", "进入屏幕", Click("OpenBtn1")),
        Step("26_2", "输入屏幕解锁密码", Clue("Elmaq_26_GameInfo1")),
        Step("26_2", "点击机翼", Click("OpenBtn2")),
        Step("26_2", "点击加油按钮", Click("OpenBtn3")),
        Step("26_2", "看到大门密码提示", Visit),
        Step("26_4", "输入大门密码", Clue("Elmaq_26_GameInfo2")),
        Step("26", "逃脱", Click("Next0")),
    ];
}
