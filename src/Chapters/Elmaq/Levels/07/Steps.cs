using static Elmaq_07;
using static Latchlight.AllStep;

static class Elmaq_07_Steps
{
    public static List<RoomStep> All =>
    [
        Step("07_0", "拾取羽毛", Click("GetMc0")),
        Step("07_1", "使用羽毛", Use("OpenBtn0", Feather)),
        Step("07_1", "拾取绿宝石", Click("GetMc0")),
        Step("07_2", "排序动物", Clue("Elmaq_07_GameInfo0")),
        Step("07_2", "拾取法杖宝石", Click("GetMc0")),
        Step("07_3", "拾取法杖", Click("GetMc0")),
        Step("tool_0", "组合法杖宝石", Use("OpenBtn0", StaffGem)),
        Step("07_4", "使用法杖", Use("OpenBtn0", GemStaff)),
        Step("07_4", "拾取徽章", Click("GetMc0")),
        Step("07_3", "使用徽章", Use("OpenBtn0", Badge)),
        Step("07_3", "拾取棋子", Click("GetMc1")),
        Step("07_5", "使用棋子", Use("OpenBtn0", Knight)),
        Step("07_5", "跳过棋子小游戏", Pass),
        Step("07_5", "拾取红宝石", Click("GetMc0")),
        Step("07_0_0", "点击密码", Clue("Elmaq_07_GameInfo1")),
        Step("07_0", "拾取蓝宝石", Click("GetMc1")),
        Step("07_6", "使用三个宝石", Use("OpenBtn0", Jewels)),
        Step("07", "逃脱", Click("Next0")),
    ];
}
