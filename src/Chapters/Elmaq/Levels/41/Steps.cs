using static Elmaq_41;
using static Latchlight.AllStep;

static class Elmaq_41_Steps
{
    public static List<RoomStep> All =>
    [
        Step("41_0", "查看马桶边密码", Clue("Elmaq_41_GameInfo5")),
        Step("41_1_0", "输入柜子密码", Clue("Elmaq_41_GameInfo0")),
        Step("41_1", "拾取火柴、水瓶", Click("GetMc0")),
        Step("41_2_0", "使用火柴", Use("OpenBtn0", Matches)),
        Step("41_2_0", "小游戏", Pass),
        Step("41_2", "使用娃娃", Click("GetMc0")),
        Step("41_0", "点击打开马桶", Click("OpenBtn0")),
        Step("41_0", "使用娃娃", Use("OpenBtn1", Doll)),
        Step("41_0", "拾取铃铛", Click("GetMc0")),
        Step("41_5", "点击打开帘子", Click("OpenBtn0")),
        Step("41_5", "拾取指针1", Click("GetMc0")),
        Step("41_4", "使用铃铛", Use("OpenBtn0", Bell)),
        Step("41_4_0", "输入密码", Clue("Elmaq_41_GameInfo1")),
        Step("41_4", "拾取长剑", Click("GetMc0")),
        Step("41_4", "拾取指针2", Click("GetMc1")),
        Step("41_6", "使用指针", Use("OpenBtn0", Pointer)),
        Step("41_6_0", "旋转指针", Clue("Elmaq_41_GameInfo3")),
        Step("41_6_1", "拾取法杖", Click("GetMc0")),
        Step("41_3", "使用小刀", Use("OpenBtn0", Knife)),
        Step("41_7", "使用水瓶", Use("OpenBtn0", WaterBottle)),
        Step("41_7", "使用法杖", Use("OpenBtn1", Staff)),
        Step("41_7", "使用长剑", Use("OpenBtn2", LongSword)),
        Step("41_7", "换法器位置", Clue("Elmaq_41_GameInfo2")),
        Step("tool_0", "圆盘", Clue("Elmaq_41_GameInfo4")),
        Step("41_3", "拾取钥匙", Click("GetMc0")),
        Step("41_8", "使用钥匙", Use("OpenBtn0", Key)),
        Step("41", "逃脱", Click("Next")),
    ];
}
