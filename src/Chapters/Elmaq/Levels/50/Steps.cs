using static Elmaq_50;
using static Latchlight.AllStep;

static class Elmaq_50_Steps
{
    public static List<RoomStep> All =>
    [
        Step("50_0", "拾取打火机", Click("GetMc0")),
        Step("50_1", "使用打火机", Use("OpenBtn0", Lighter)),
        Step("50_1", "小游戏1", Pass),
        Step("50_1", "拾取棋盒", Click("GetMc0")),
        Step("50_2", "拾取小木块_0", Click("GetMc0")),
        Step("50_2_0", "使用棋盒", Use("OpenBtn0", PebbleBox)),
        Step("50_2_0", "小游戏2", Pass),
        Step("50_2", "提示纸", Click("GetMc1")),
        Step("50_4_0", "密码输入342", Clue("Elmaq_50_GameInfo0")),
        Step("50_4", "拾取小木块_1和门上密码提示纸", Click("GetMc0")),
        Step("50_4_1", "密码输入----金蓝黄黑", Clue("Elmaq_50_GameInfo1")), // crown, nightcap, straw hat, top hat
        Step("50_4_1", "拾取门上密码提示纸", Click("GetMc0")),
        Step("50_5", "使用小木块", Use("OpenBtn0", MaskHalf)),
        Step("50_5", "密码输入", Clue("Elmaq_50_GameInfo2")),
        Step("50", "逃脱", Click("Next0")),
    ];
}
