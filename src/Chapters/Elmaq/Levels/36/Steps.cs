using static Elmaq_36;
using static Latchlight.AllStep;

static class Elmaq_36_Steps
{
    public static List<RoomStep> All =>
    [
        Step("36_1", "拾取抽屉钥匙", Click("GetMc0")),
        Step("36_2", "使用抽屉钥匙", Use("OpenBtn0", DrawerKey)),
        Step("36_2", "拾取锤子", Click("GetMc0")),
        Step("36_4", "使用锤子", Use("OpenBtn0", Hammer)),
        Step("36_3", "密码输入", Clue("Elmaq_36_GameInfo1")),
        Step("36_3", "拾取发条", Click("GetMc0")),
        Step("36_5", "拾取小刀", Click("GetMc0")),
        Step("36_5", "看提示", Click("OpenBtn0")),
        Step("36_6", "使用小刀", Use("OpenBtn0", Knife)),
        Step("36_6", "拾取玩偶", Click("GetMc0")),
        Step("tool_0", "使用发条", Use("OpenBtn0", WindingKey)),
        Step("tool_0", "拾取小游戏道具", Click("GetMc0")),
        Step("36_7", "使用锤子", Use("OpenBtn0", Hammer)),
        Step("36_7_0", "使用小游戏道具", Use("OpenBtn0", Badge)),
        Step("36_7_0", "跳过小游戏", Pass),
        Step("36_7_0", "拾取相片碎片", Click("GetMc0")),
        Step("36_0", "使用碎片", Use("OpenBtn0", PhotoPiece)),
        Step("36_0_0", "密码输入", Clue("Elmaq_36_GameInfo0")),
        Step("36_0", "拾取钥匙", Click("GetMc0")),
        Step("36_8", "使用钥匙", Use("OpenBtn0", DoorKey)),
        Step("36", "逃脱", Click("Next0")),
    ];
}
