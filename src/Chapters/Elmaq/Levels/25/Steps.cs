using static Elmaq_25;
using static Latchlight.AllStep;

static class Elmaq_25_Steps
{
    public static List<RoomStep> All =>
    [
        Step("25_2", "玩笔盒游戏", Click("OpenBtn0"), Pass),
        Step("25_2", "拾取紫宝石", Click("GetMc0")),
        Step("25_1", "拾取蓝宝石", Click("GetMc0")),
        Step("25_3", "使用绿宝石", Use("OpenBtn0", Sapphire)),
        Step("25_3", "使用紫宝石", Use("OpenBtn0", Amethyst)),
        Step("25_0", "拾取钥匙", Click("GetMc0")),
        Step("25_0", "拾取提示纸", Click("GetMc1")),
        Step("25_0_0", "输入皮箱密码", Clue("Elmaq_25_GameInfo0")),
        Step("25_0", "拾取绿宝石", Click("GetMc2")),
        Step("25_4", "使用钥匙", Use("OpenBtn0", Key)),
        Step("25_4_0", "输入保险箱密码", Clue("Elmaq_25_GameInfo1")),
        Step("25_4", "拾取红宝石,书本", Click("GetMc0")),
        Step("25_3", "使用红宝石", Use("OpenBtn0", Ruby)),
        Step("25_3", "使用绿宝石", Use("OpenBtn0", Emerald)),
        Step("25_5", "查看书架提示", Visit),
        Step("25_6", "使用钥匙", Use("OpenBtn0", Book)),
        Step("25_6", "摆放书本", Clue("Elmaq_25_GameInfo3")),
        Step("25_6_0", "输入屏幕密码", Clue("Elmaq_25_GameInfo2")),
        Step("25", "逃脱", Click("Next0")),
    ];
}
