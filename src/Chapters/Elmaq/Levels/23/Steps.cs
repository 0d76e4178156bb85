using static Elmaq_23;
using static Latchlight.AllStep;

static class Elmaq_23_Steps
{
    public static List<RoomStep> All =>
    [
        Step("23_0", "拾取镊子", Click("GetMc0")),
        Step("23_0", "拾取喷雾", Click("GetMc1")),
        Step("23_1", "使用喷雾", Use("OpenBtn0", Spray)),
        Step("23_1", "拾取水龙头开关", Click("GetMc0")),
        Step("23_2", "使用水龙头开关", Use("OpenBtn0", TapHandle)),
        Step("23_2", "拾取眼珠1", Click("GetMc0")),
        Step("23_3", "使用镊子", Use("OpenBtn0", Tweezers)),
        Step("23_4", "使用眼珠", Use("OpenBtn0", Eye)),
        Step("23_4", "打开头盖", Clue("Elmaq_23_GameInfo0")),
        Step("23_4", "拾取脑仁", Click("GetMc0")),
        Step("23_3", "使用脑仁", Use("OpenBtn1", Kernel)),
        Step("23_3", "拾取提示纸", Click("GetMc0")),
        Step("23_5_0", "打开盖子", Clue("Elmaq_23_GameInfo1")),
        Step("23_5", "拾取钥匙", Click("GetMc0")),
        Step("23_6", "打开网门", Click("OpenBtn0")),
        Step("23_6", "使用钥匙", Use("OpenBtn1", Key)),
        Step("23_6_0", "小游戏", Pass),
        Step("23", "逃脱", Click("Next")),
    ];
}
