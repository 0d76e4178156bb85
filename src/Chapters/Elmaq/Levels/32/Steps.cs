using static Elmaq_32;
using static Latchlight.AllStep;

static class Elmaq_32_Steps
{
    public static List<RoomStep> All =>
    [
        Step("32_1", "拾取 小鼓锤", Click("GetMc0")),
        Step("32_2", "使用 小鼓锤", Use("OpenBtn0", Drumstick)),
        Step("32_2", " 拾取 未打开的提示纸", Click("GetMc0")),
        Step("tool_0", "点击 提示纸", Click("OpenBtn0")),
        Step("32_0", "点击 枕头", Click("OpenBtn0")),
        Step("32_0_0", "使用 提示 打开旋转齿轮", Clue("Elmaq_32_GameInfo0")),
        Step("32_0", "拾取 蓝苹果", Click("GetMc0")),
        Step("32_3", "拾取 红苹果", Click("GetMc0")),
        Step("32_1_0", "使用 红苹果", Use("OpenBtn0", RedApple)),
        Step("32_1_0", "使用 蓝苹果 | 完成小游戏", Use("OpenBtn0", BlueApple), Pass),
        Step("32_1", "拾取 徽章1", Click("GetMc1")),
        Step("32_4", "拾取 提示的一部分", Clue("Elmaq_32_Mask1")),
        Step("32_4", "拾取 钥匙", Click("GetMc0")),
        Step("32_5", "拾取 提示的一部分", Clue("Elmaq_32_Mask0")),
        Step("32_5_1", "使用 钥匙", Use("OpenBtn0", Key)),
        Step("32_5", "拾取 雕塑", Click("GetMc0")),
        Step("32_6", "拾取 手机", Click("GetMc0")),
        Step("tool_1", "点击 屏幕 ", Click("OpenBtn0")),
        Step("tool_1", "输入密码 ", Clue("Elmaq_32_GameInfo1")),
        Step("tool_1", "点击 相册", Click("OpenBtn1")),
        Step("32_7", "使用 雕塑", Use("OpenBtn0", Mother)),
        Step("32_7", "使用提示摆放雕塑", Clue("Elmaq_32_GameInfo2")),
        Step("32_7", "拾取道具", Click("GetMc0")),
        Step("32_8", "使用 徽章", Use("OpenBtn0", RedBadge)),
        Step("32_8", "使用 徽章", Use("OpenBtn0", GreenBadge)),
        Step("32", "逃脱", Click("Next0")),
    ];
}
