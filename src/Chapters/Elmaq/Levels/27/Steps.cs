using static Elmaq_27;
using static Latchlight.AllStep;

// The level ends without an exit: the car drives off.
static class Elmaq_27_Steps
{
    public static List<RoomStep> All =>
    [
        Step("27_0", "拾取钥匙", Click("GetMc0")),
        Step("27_1", "使用钥匙", Use("OpenBtn0", HorseshoeKey)),
        Step("27_1", "打开车库门", Click("OpenBtn1")),
        Step("27_2", "拾取撬棍", Click("GetMc0")),
        Step("27_2", "拾取扳手", Click("GetMc1")),
        Step("27_0", "使用撬棍", Use("OpenBtn0", Crowbar)),
        Step("27_0", "打开窗户", Click("OpenBtn1")),
        Step("27_0", "拾取按钮", Click("GetMc1")),
        Step("27_4_0", "使用按钮开始玩小游戏", Use("OpenBtn0", RedButton)),
        Step("27_4_0", "跳过小游戏", Pass),
        Step("27_4", "加油枪枪头", Click("GetMc0")),
        Step("27_6", "打开车内小仓箱", Click("OpenBtn1")),
        Step("27_6", "拾取笔记本和加油卡", Click("GetMc1")),
        Step("tool_0", "打开笔记本", Click("OpenBtn0")),
        Step("27_3", "查看提示", Visit),
        Step("27_5", "拿起加油枪", Click("OpenBtn0")),
        Step("27_5", "使用扳手", Use("OpenBtn1", Wrench)),
        Step("27_5", "拔出油枪头", Click("OpenBtn2")),
        Step("27_5", "使用油枪头", Use("OpenBtn3", TrunkTip)),
        Step("27_5", "使用扳手", Use("OpenBtn4", Wrench)),
        Step("27_5_0", "使用加油卡", Use("OpenBtn0", FuelCard)),
        Step("27_5_0", "密码输入3816", Clue("Elmaq_27_GameInfo0")),
        Step("27_5_0", "密码输入油量和油价", Clue("Elmaq_27_GameInfo1")),
        Step("27_5", "拿起油枪", Use("OpenBtn5", Wrench)),
        Step("27_6", "点击钥匙", Click("OpenBtn0")),
        Step("27_6", "拔出钥匙", Click("GetMc0")),
        Step("27_7", "使用汽车钥匙", Use("OpenBtn0", CarKey)),
        Step("27_7", "加油", Clue("Elmaq_27_GameInfo3"), Click("OpenBtn1")),
        Step("27_7", "拔出加油枪", Click("OpenBtn2")),
        Step("27_7", "关闭加油门", Click("OpenBtn3")),
        Step("27_6", "使用汽车钥匙", Use("OpenBtn0", CarKey)),
    ];
}
