using static Elmaq_44;
using static Latchlight.AllStep;

// Four rooms, one behind the other: 44 to 47.
static class Elmaq_44_Steps
{
    public static List<RoomStep> All =>
    [
        Step("44_4", "拾取 237钥匙", Click("GetMc0")),
        Step("44_0_0", "使用 237钥匙", Use("OpenBtn0", HareKey)),
        Step("45_0_0", "使用 237钥匙开门", Use("OpenBtn0", HareKey)),
        Step("46_0_0", "使用 237钥匙开门", Use("OpenBtn0", HareKey)),
        Step("47_4", "拾取 238钥匙", Click("GetMc0")),
        Step("47_4", "拾取 玩具熊", Click("GetMc1")),
        Step("47_1_0", "使用 238钥匙开门", Use("OpenBtn0", CrabKey)),
        Step("46_2", "拾取 螺丝刀", Click("GetMc0")),
        Step("46_3", "点击 画框", Click("OpenBtn0")),
        Step("46_3", "使用 螺丝刀", Use("OpenBtn1", Screwdriver)),
        Step("46_3", "拾取 开门道具3", Click("GetMc0")),
        Step("46_1_0", "使用 238钥匙开门", Use("OpenBtn0", CrabKey)),
        Step("45_3", "相框提示", Clue("Elmaq_44_GameInfo4")),
        Step("45_1_0", "使用 238 钥匙", Use("OpenBtn0", CrabKey)),
        Step("44_3", "点击 画框", Click("OpenBtn0")),
        Step("44_3_0", "使用相框提示", Clue("Elmaq_44_GameInfo4")),
        Step("44_3", "拾取风扇开关", Click("GetMc0")),
        Step("45_5", "使用 风扇开关", Use("OpenBtn0", FanSwitch)),
        Step("45_4", "拾取 小刀", Click("GetMc0")),
        Step("tool_0", "使用 小刀", Use("OpenBtn0", Knife)),
        Step("tool_0", "拾取  留声机把手", Click("GetMc0")),
        Step("44_4", "使用 把手", Use("OpenBtn0", Crank)),
        Step("44_4", "点击 把手", Click("OpenBtn1")),
        Step("44_4", "拾取 唱片", Click("GetMc1")),
        Step("46_5", "使用 唱片", Use("OpenBtn0", Record)),
        Step("46_5", "点击 把手", Click("OpenBtn1")),
        Step("46_5", "拾取 开门道具1", Click("GetMc0")),
        Step("47_3", "点击 画框", Click("OpenBtn0")),
        Step("47_3_0", "使用相框提示", Clue("Elmaq_44_GameInfo5")),
        Step("47_3", "拾取风扇开关", Click("GetMc0")),
        Step("47_0_0", "使用道具 完成小游戏", Use("OpenBtn0", Roller), Pass),
        Step("47", "逃脱", Click("Next0")),
    ];
}
