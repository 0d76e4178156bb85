using static Elmaq_45;
using static Latchlight.AllStep;

// The four panels 45_2_0_0 to 45_2_3_0 share item 1.
static class Elmaq_45_Steps
{
    public static List<RoomStep> All =>
    [
        Step("45_0", "拾取螺丝刀", Click("GetMc0")),
        Step("45_0", "拾取身份牌", Click("GetMc1")),
        Step("45_0", "拾取快关", Click("GetMc2")),
        Step("tool_0", "获取 胸牌上面的提示", Clue("Elmaq_45_Mask2")),
        Step("45_1", "获取 二进制信息", Clue("Elmaq_45_Mask1")),
        Step("45_2", "获取 提示", Clue("Elmaq_45_GameInfo1")),
        Step("45_2_0_0", "使用 开关，使用提示", Use("OpenBtn0", SwitchPlate), Clue("Elmaq_45_GameInfo1")),
        Step("45_2_1_0", "使用 开关，使用提示", Use("OpenBtn0", SwitchPlate), Clue("Elmaq_45_GameInfo2")),
        Step("45_2_2_0", "使用 开关，使用提示", Use("OpenBtn0", SwitchPlate), Clue("Elmaq_45_GameInfo3")),
        Step("45_2_3_0", "使用 开关，使用提示", Use("OpenBtn0", SwitchPlate), Clue("Elmaq_45_GameInfo4")),
        Step("45_2_0", "拾取", Click("GetMc0")),
        Step("45_2_1", "拾取", Click("GetMc0")),
        Step("45_2_2", "拾取", Click("GetMc0")),
        Step("45_2_3", "拾取", Click("GetMc0")),
        Step("tool_1", "获取 胸牌上面的提示 ", Use("OpenBtn0", HalfWheels)),
        Step("45_3", "使用螺丝刀", Use("OpenBtn0", Screwdriver)),
        Step("45_3", "使用锁", Use("OpenBtn1", NumberWheels)),
        Step("45_3_0", "使用提示 打开锁门", Clue("Elmaq_45_GameInfo0")),
        Step("45_3", " 拾取 能量 & 锁", Click("GetMc0")),
        Step("45_4", "使用 锁", Use("OpenBtn0", Tap)),
        Step("45_5", "使用 液氮罐 跳过小游戏", Use("OpenBtn0", Nitrogen), Pass),
        Step("45_6", "使用未授权的门禁卡", Use("OpenBtn0", EyeCard)),
        Step("45_6", "使用提示 输入密码", Clue("Elmaq_45_GameInfo6")),
        Step("45_6", "点击 打开铁网 选项", Click("OpenBtn1")),
        Step("45_3", "拾取 刀片处理器", Click("GetMc1")),
        Step("45_2_3", "使用 刀片处理器", Use("OpenBtn0", BladeWheel)),
        Step("45_6", "点击 门禁授权", Click("OpenBtn2")),
        Step("45_8", "获取 二进制信息", Clue("Elmaq_45_Mask3")),
        Step("45_7", Use("OpenBtn0", DoorCard)),
        Step("45_7", Clue("Elmaq_45_GameInfo5")),
        Step("45", "逃脱", Click("Next0")),
    ];
}
