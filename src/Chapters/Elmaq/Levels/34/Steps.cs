using static Elmaq_34;
using static Latchlight.AllStep;

static class Elmaq_34_Steps
{
    public static List<RoomStep> All =>
    [
        Step("34_1", "拾取墙角提示图", Click("GetMc0")),
        Step("34_5", "点击打开机器人脸", Click("OpenBtn0")),
        Step("34_5", "拾取没电的电池", Click("GetMc0")),
        Step("34_3", "使用没电电池", Use("OpenBtn0", FlatBattery)),
        Step("34_3_0", "输入机器人型号", Clue("Elmaq_34_GameInfo1")),
        Step("34_3_0", "点击跳转到小游戏界面", Click("OpenBtn0")),
        Step("34_3_1", "小游戏", Pass),
        Step("34_3", "拾取充好电的电池", Click("GetMc0")),
        Step("34_5", "使用充好电的电池", Use("OpenBtn1", FullBattery)),
        Step("34_1", "拾取电子元件1", Click("GetMc1")),
        Step("34_0", "打开垃圾箱", Click("OpenBtn0")),
        Step("34_0", "拾取对讲机", Click("GetMc0")),
        Step("34_2", "拾取螺丝刀", Click("GetMc0")),
        Step("tool_0", "使用螺丝刀打开对讲机", Use("OpenBtn0", Screwdriver)),
        Step("tool_0", "拾取电子元件2", Click("GetMc0")),
        Step("34_4_0", "售卖机输入", Clue("Elmaq_34_GameInfo2")),
        Step("34_4", "拾取机器人手臂", Click("GetMc0")),
        Step("34_5", "使用机器人手臂", Use("OpenBtn2", Arm)),
        Step("34_5_0", "使用电子元件", Use("OpenBtn0", SparePart)),
        Step("34_5_0", "小游戏", Pass),
        Step("34_5_1", "输入日文密码", Clue("Elmaq_34_GameInfo0")),
        Step("34_5", "打开箱子", Click("OpenBtn4")),
        Step("34_5", "拾取门禁卡", Click("GetMc1")),
        Step("34_2_1", "使用门禁卡", Use("OpenBtn0", Card)),
        Step("34", "逃脱", Click("Next")),
    ];
}
