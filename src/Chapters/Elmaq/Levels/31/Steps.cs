using static Elmaq_31;
using static Latchlight.AllStep;

static class Elmaq_31_Steps
{
    public static List<RoomStep> All =>
    [
        Step("31_0", "拾取四人照片", Click("GetMc0")),
        Step("31_0", "拾取病患登记表", Click("GetMc1")),
        Step("31_1", "拾取十字徽章", Click("GetMc0")),
        Step("31_1", "拾取五人照片", Click("GetMc1")),
        Step("31_2", "使用十字徽章", Use("OpenBtn1", Badge)),
        Step("31_2", "拾取窗帘开关和家庭相册", Click("GetMc0")),
        Step("31_3_0", "使用开关", Use("OpenBtn0", Switch)),
        Step("31_3_0", "开关打开窗帘", Click("OpenBtn1")),
        Step("31_3", "小游戏", Clue("Elmaq_31_GameInfo6"), Pass),
        Step("31_3", "拾取两人照片", Click("GetMc0")),
        Step("31_4", "打开心电图", Click("OpenBtn0")),
        Step("31_4", "心电图提示", Clue("Elmaq_31_GameInfo0")),
        Step("31_4", "心电图小游戏1", Pass),
        Step("31_4", "心电图小游戏2", Pass),
        Step("31_4", "拾取一人照片", Click("GetMc0")),
        Step("tool_0", "拾取一人照片", Click("OpenBtn0")),
        Step("tool_0", "使用合照", Call("DoHit", 0)),
        Step("tool_0", "小游戏1", Pass),
        Step("tool_0", "拾取字母表", Click("GetMc0")),
        Step("31_1_0", "滚轮密码提示", Clue("Elmaq_31_GameInfo1")),
        Step("31_1", "拾取钥匙", Click("GetMc2")),
        Step("31_5", "使用钥匙", Use("OpenBtn0", Key)),
        Step("31", "逃脱", Click("Next0")),
    ];
}
