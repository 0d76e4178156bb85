using static Elmaq_24;
using static Latchlight.AllStep;

static class Elmaq_24_Steps
{
    public static List<RoomStep> All =>
    [
        Step("24_0", "拾取密码按钮", Click("GetMc0")),
        Step("24_1", "拾取提示纸", Click("GetMc0")),
        Step("24_1_0", "使用密码按钮", Use("OpenBtn0", CodeButton)),
        Step("24_1_0", "输入数字密码", Clue("Elmaq_24_GameInfo0")),
        Step("24_1", "拾取木盒道具", Click("GetMc1")),
        Step("tool_0", "玩木盒游戏", Pass),
        Step("tool_0", "拾取地图", Click("GetMc0")),
        Step("24_3_0", "看提示密码提示-1", Visit),
        Step("24_3_1", "看提示密码提示-2", Visit),
        Step("24_2_1", "看提示密码提示-3", Visit),
        Step("24_2_0", "输入形状密码", Clue("Elmaq_24_GameInfo1")),
        Step("24", "逃脱", Click("Next0")),
    ];
}
