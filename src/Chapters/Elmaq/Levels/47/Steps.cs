using static Elmaq_47;
using static Latchlight.AllStep;

static class Elmaq_47_Steps
{
    public static List<RoomStep> All =>
    [
        Step("47_4", "拾取头盔", Click("GetMc0")),
        Step("47_4", "拾取盾牌-1", Click("GetMc1")),
        Step("47_5", "使用头盔", Use("OpenBtn0", Helmet)),
        Step("47_5", "拾取木炭", Click("OpenBtn1")),
        Step("47_5", "拾取头盔", Click("GetMc0")),
        Step("47_1", "拾取剑", Click("GetMc0")),
        Step("tool_1", "使用剑打碎木炭", Use("OpenBtn0", Sword)),
        Step("47_8", "使用木炭头盔", Use("OpenBtn0", Charcoal)),
        Step("47_8", "拾取木炭灰头盔", Click("GetMc0")),
        Step("47_6", "拾取盾牌-2", Click("GetMc0")),
        Step("47_0", "拾取空炸弹", Click("GetMc0")),
        Step("47_0", "拾取石头", Click("GetMc1")),
        Step("47_0_0", "使用盾牌-1", Use("OpenBtn0", UpperHalf)),
        Step("47_0_0", "使用盾牌-2", Use("OpenBtn1", LowerHalf)),
        Step("47_0_0", "跳过盾牌小游戏", Pass),
        Step("47_7", "使用剑切棋子", Use("OpenBtn0", Sword)),
        Step("47_0_1", "拾取漏斗", Click("GetMc0")),
        Step("47_0_1", "使用空炸弹", Use("OpenBtn0", EmptyBall)),
        Step("47_0_1", "使用漏斗", Use("OpenBtn1", Funnel)),
        Step("47_0_1", "使用木炭灰头盔", Use("OpenBtn2", Ash)),
        Step("47_0_1", "配炸药小游戏", Pass),
        Step("47_0_1", "使用引信", Use("OpenBtn3", Cord)),
        Step("47_0_1", "拾取炸弹", Click("GetMc1")),
        Step("47_2", "使用剑切木头", Use("OpenBtn0", Sword)),
        Step("tool_0", "使用剑切树枝", Use("OpenBtn0", Sword)),
        Step("tool_2", "使用木棍制作火把", Use("OpenBtn0", Stick)),
        Step("47_8", "使用火把点燃", Use("OpenBtn0", Torch)),
        Step("47_8", "拾取点燃的火把", Click("GetMc1")),
        Step("47_3", "使用石头", Use("OpenBtn0", Stone)),
        Step("47_3", "使用木杆", Use("OpenBtn1", Pole)),
        Step("47_3", "拾取齿轮", Click("GetMc0")),
        Step("47_9_0", "使用齿轮", Use("OpenBtn0", Gear)),
        Step("47_9", "使用炮弹", Use("OpenBtn1", Ball)),
        Step("47_9", "使用火把点燃炸弹", Use("OpenBtn1", LitTorch)),
        Step("47", "逃脱", Click("Next0")),
    ];
}
