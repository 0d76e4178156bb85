using static Elmaq_48;
using static Latchlight.AllStep;

static class Elmaq_48_Steps
{
    public static List<RoomStep> All =>
    [
        Step("48_0", "拾取扑克牌1", Click("GetMc0")),
        Step("48_1", "拾取拉环", Click("GetMc0")),
        Step("48_2_0", "旋转拼图小游戏", Pass),
        Step("48_2", "使用拉环", Use("OpenBtn0", Ring)),
        Step("48_2", "拾取雕像", Click("GetMc0")),
        Step("48_3", "使用雕像", Use("OpenBtn0", Rabbit)),
        Step("48_3", "拾取帽子钥匙", Click("GetMc0")),
        Step("48_4", "拾取扑克牌2", Click("GetMc0")),
        Step("48_4", "使用拉环", Use("OpenBtn0", HatKey)),
        Step("48_4_0", "完成扑克牌小游戏", Pass),
        Step("48_4", "拾取拼图三角板", Click("GetMc1")),
        Step("48_5_0", "使用拼图三角板", Use("OpenBtn0", Glass)),
        Step("48_5_0", "完成拼图小游戏", Pass),
        Step("48_5", "拾取菱形宝石", Click("GetMc0")),
        Step("48_5", "拾取地球仪旋钮", Click("GetMc1")),
        Step("48_6_0", "使用地球仪旋钮", Use("OpenBtn0", Knob)),
        Step("48_6_1", "使用菱形宝石", Use("OpenBtn0", Gem)),
        Step("48_6_1", "完成七巧板小游戏", Pass),
        Step("48_6", "拾取鸟头钥匙", Click("GetMc0")),
        Step("48_7", "使用鸟头钥匙", Use("OpenBtn0", BirdKey)),
        Step("48_7", "拾取扑克牌3", Click("GetMc0")),
        Step("48_2", "使用3张扑克牌", Use("OpenBtn0", Card)),
        Step("48_8", "使用提示打开门", Clue("Elmaq_48_GameInfo0")),
        Step("48", "逃脱", Click("Next0")),
    ];
}
