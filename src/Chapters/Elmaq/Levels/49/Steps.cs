using static Elmaq_49;
using static Latchlight.AllStep;

static class Elmaq_49_Steps
{
    public static List<RoomStep> All =>
    [
        Step("49_3", "拾取金字牌匾", Click("GetMc0")),
        Step("49_2", "拾取木字牌匾", Click("GetMc0")),
        Step("49_4", "使用金字牌匾", Use("OpenBtn0", MetalPlaque)),
        Step("49_4", "使用木字牌匾", Use("OpenBtn1", WoodPlaque)),
        Step("49_5", "水金火木土-----密码输入", Clue("Elmaq_49_GameInfo0")), // or wood before fire: chance decides
        Step("49_0", "拾取枪头", Click("GetMc0")),
        Step("49_1", "拿开砖头", Click("OpenBtn0")),
        Step("49_1", "使用枪头撬开地砖", Use("OpenBtn1", Spearhead)),
        Step("49_1", "拾取狮子圆盘", Click("GetMc0")),
        Step("49_6_0", "使用狮子圆盘", Use("OpenBtn0", LionDisc)),
        Step("49_6_0", "华容道小游戏", Pass),
        Step("49_6", "拾取积木1", Click("GetMc0")),
        Step("49_7", "点击雕花", Click("OpenBtn0")),
        Step("49_7", "拾取积木2", Click("GetMc0")),
        Step("49_8_0", "使用积木1", Use("OpenBtn0", Block)),
        Step("49_8_0", "使用积木2", Use("OpenBtn1", OtherBlock)),
        Step("49_8_0", "积木小游戏", Pass),
        Step("49_8", "拾取雕花", Click("GetMc0")),
        Step("49_9", "使用雕花", Use("OpenBtn0", Carving)),
        Step("49_9", "拾取木字按钮", Click("GetMc0")),
        Step("49_2", "使用木字按钮", Use("OpenBtn0", WoodButton)),
        Step("49_2", "五行小游戏", Pass),
        Step("49", "逃脱", Click("Next")),
    ];
}
