using static Elmaq_37;
using static Latchlight.AllStep;

static class Elmaq_37_Steps
{
    public static List<RoomStep> All =>
    [
        Step("37_0", "拾取小木棍", Click("GetMc0")),
        Step("37_0", "拾取把手", Click("GetMc2")),
        Step("37_1", "使用把手", Use("OpenBtn0", Handle)),
        Step("37_3", "拾取方块", Click("GetMc0")),
        Step("37_4", "拾取提示纸", Click("GetMc0")),
        Step("37_1_0", "使用方块", Use("OpenBtn0", Block)),
        Step("37_1_0", "密码提示输入", Clue("Elmaq_37_GameInfo0")),
        Step("37_1_0", "拾取纸片", Click("GetMc0")),
        Step("37_5", "使用纸片", Use("OpenBtn1", TornPiece)),
        Step("37_5", "拾取小游戏道具", Click("GetMc0")),
        Step("37_5", "翻开书本", Click("OpenBtn2")),
        Step("37_6_0", "使用小游戏道具", Use("OpenBtn0", Tub)),
        Step("37_6_0", "跳过小游戏", Pass),
        Step("37_6", "拾取钥匙", Click("GetMc0")),
        Step("37_0", "使用钥匙", Use("OpenBtn0", Key)),
        Step("37_0", "拾取圆规", Click("GetMc1")),
        Step("37_4", "使用小木棍", Use("OpenBtn0", Stick)),
        Step("37_4", "拾取碳棒", Click("GetMc1")),
        Step("tool_0", "使用碳棒", Use("OpenBtn0", Charcoal)),
        Step("37_2", "使用圆规", Use("OpenBtn0", Compasses)),
        Step("37_7_0", "密码输入", Clue("Elmaq_37_GameInfo1")),
        Step("37", "逃脱", Click("Next0")),
    ];
}
