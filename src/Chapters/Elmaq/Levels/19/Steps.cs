using static Elmaq_19;
using static Latchlight.AllStep;

static class Elmaq_19_Steps
{
    public static List<RoomStep> All =>
    [
        Step("19_0", "拾取内存卡", Click("GetMc0")),
        Step("19", "拾取相机", Click("GetMc0")),
        Step("tool_0", "使用内存卡", Use("OpenBtn0", MemoryCard)),
        Step("tool_1", "滑动解锁", Call("DoHit", 0)),
        Step("tool_1", "玩游戏", Pass),
        Step("tool_1", "查看照片", Click("OpenBtn0")),
        Step("19_1", "查看地图", Visit),
        Step("19_3_0", "输入密码", Clue("Elmaq_19_GameInfo3")),
        Step("19_3", "拾取叉子", Click("GetMc0")),
        Step("19_4_0", "使用叉子", Use("OpenBtn0", Fork)),
        Step("19_4_0", "排序叉子", Clue("Elmaq_19_GameInfo0"), Clue("Elmaq_19_GameInfo2"), Clue("Elmaq_19_GameInfo1")),
        Step("19_4_0", "拾取钥匙", Click("GetMc0")),
        Step("19_0_0", "使用钥匙逃脱", Use("OpenBtn0", Key)),
    ];
}
