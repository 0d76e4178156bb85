using static Elmaq_52;
using static Latchlight.AllStep;

// Two rooms: 52 and 53.
static class Elmaq_52_Steps
{
    public static List<RoomStep> All =>
    [
        Step("52_1", "拾取铁丝", Click("GetMc0")),
        Step("52_5", "使用铁丝", Use("OpenBtn0", Wire)),
        Step("53_0_0", "点击电脑开机", Click("OpenBtn0")),
        Step("53_0_0", "点击打开文件", Click("OpenBtn1")),
        Step("53_0", "点击打开抽屉", Click("OpenBtn0")),
        Step("53_0", "拾取档案纸", Click("GetMc0")),
        Step("53_2", "查看监控", Clue("Elmaq_52_Mask2")),
        Step("52_2", "输入密码2350", Clue("Elmaq_52_GameInfo0")), // a digit for each animal, from 0
        Step("52_3", "拾取勺子", Click("GetMc0")),
        Step("52_4", "点击拿开枕头", Click("OpenBtn0")),
        Step("52_4", "拾取火柴", Click("GetMc0")),
        Step("52_4", "使用勺子", Use("OpenBtn1", Spoon)),
        Step("52_4", "拾取钥匙", Click("GetMc1")),
        Step("53_0", "使用钥匙", Use("OpenBtn1", Key)),
        Step("53_0", "拾取提示纸", Click("GetMc1")),
        Step("tool_0", "使用火柴", Use("OpenBtn0", Matches)),
        Step("53_1_0", "输入密码CFBGD", Clue("Elmaq_52_GameInfo1")), // a letter for each food, from A
        Step("53_1", "拾取道具", Click("GetMc0")),
        Step("53_3", "使用道具", Use("OpenBtn0", Badge)),
        Step("53_3", "小游戏", Pass),
        Step("53", "逃脱", Click("Next0")),
    ];
}
