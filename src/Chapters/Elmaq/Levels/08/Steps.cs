using static Elmaq_08;
using static Latchlight.AllStep;

static class Elmaq_08_Steps
{
    public static List<RoomStep> All =>
    [
        Step("08_0", "拾取火柴", Click("GetMc0")),
        Step("08_1", "使用火柴", Use("OpenBtn0", Matches)),
        Step("08_4", "拾取天线", Click("GetMc0")),
        Step("08_5", "使用天线", Use("OpenBtn0", Antenna)),
        Step("08_2", "使用书本", Use("OpenBtn0", Book)),
        Step("08_2", "摆放书本", Clue("Elmaq_08_GameInfo0")),
        Step("08_2", "拾取道具", Click("GetMc0")),
        Step("08_3", "拾取按钮", Click("GetMc0")),
        Step("08_4_0", "使用按钮", Use("OpenBtn0", Knob)),
        Step("08_4_0", "旋转按钮", Clue("Elmaq_08_GameInfo1")),
        Step("08_4", "拾取道具", Click("GetMc1")),
        Step("08_0_0", "使用道具", Use("OpenBtn0", Glass)),
        Step("08_0_0", "游戏", Pass),
        Step("08_0", "拾取钥匙", Click("GetMc1")),
        Step("08_6", "使用钥匙", Use("OpenBtn0", Key)),
        Step("08", "逃脱", Click("Next0")),
    ];
}
