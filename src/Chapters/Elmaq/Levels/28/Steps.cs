using static Elmaq_28;
using static Latchlight.AllStep;

static class Elmaq_28_Steps
{
    public static List<RoomStep> All =>
    [
        Step("28", "拾取拖把", Click("GetMc0")),
        Step("28_4_0", "使用拖把", Use("OpenBtn0", Mop)),
        Step("28_4_0", "拾取带血的刀", Click("GetMc0")),
        Step("28_1", "使用带血的刀", Use("OpenBtn0", JamKnife)),
        Step("28_1", "拾取紫光灯", Click("GetMc0")),
        Step("28_5", "拾取手机", Click("GetMc0")),
        Step("28_5", "使用紫光灯", Use("OpenBtn0", VioletLamp)),
        Step("tool_1", "点亮屏幕", Click("OpenBtn0")),
        Step("tool_1", "点击滑动解锁", Click("OpenBtn1")),
        Step("tool_1", "手机解锁", Clue("Elmaq_28_GameInfo1")),
        Step("28_2", "使用紫光灯", Use("OpenBtn0", VioletLamp)),
        Step("28_3_0", "柜子滚轮密码", Clue("Elmaq_28_GameInfo0")),
        Step("28_3", "拾取笔记本", Click("GetMc0")),
        Step("28_3", "拾取小游戏道具_1", Click("GetMc1")),
        Step("28_0", "拾取小游戏道具_0", Click("GetMc0")),
        Step("28_5_0", "使小游戏道具", Use("OpenBtn0", Duckling)),
        Step("28_5_0", "小游戏", Pass),
        Step("28_5", "拾取照片和钥匙", Click("GetMc1")),
        Step("tool_0", "使用钥匙", Use("OpenBtn0", BookKey)),
        Step("tool_2", "使用照片", Use("OpenBtn0", DuckPhoto)),
        Step("28_4", "使用笔记本", Use("OpenBtn0", FullNotebook)),
        Step("28", "逃脱", Click("Next0")),
    ];
}
