using static Elmaq_18;
using static Latchlight.AllStep;

static class Elmaq_18_Steps
{
    public static List<RoomStep> All =>
    [
        Step("18_0", "拾取拉杆", Click("GetMc0")),
        Step("18_1", "使用拉杆", Use("OpenBtn0", Lever)),
        Step("18_2", "拾取提示纸", Click("GetMc0")),
        Step("18_0", "打开书包", Clue("Elmaq_18_GameInfo0")),
        Step("18_0_0", "打开书包暗格", Clue("Elmaq_18_GameInfo1")),
        Step("18_0", "拾取盒子", Click("GetMc1")),
        Step("18_0", "拾取几何道具1", Click("GetMc2")),
        Step("18_4", "点击打开暗格", Click("OpenBtn0")),
        Step("18_4", "拾取骰子", Click("GetMc0")),
        Step("tool_0", "使用骰子", Use("OpenBtn0", Die)),
        Step("tool_1", "小游戏", Pass),
        Step("tool_1", "拾取几何道具2", Click("GetMc0")),
        Step("18_2", "使用几何道具", Use("OpenBtn0", TinShape)),
        Step("18_4", "根据提示打开兔子暗格", Clue("Elmaq_18_GameInfo2")),
        Step("18_4", "拾取兔头", Click("GetMc1")),
        Step("18_3", "使用兔头", Use("OpenBtn0", RabbitHead)),
        Step("18", "逃脱", Click("Next0")),
    ];
}
