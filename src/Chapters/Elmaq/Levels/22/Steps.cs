using static Elmaq_22;
using static Latchlight.AllStep;

static class Elmaq_22_Steps
{
    public static List<RoomStep> All =>
    [
        Step("22_1", "打开碗", Click("OpenBtn0")),
        Step("22_1", "拾取滑块0", Click("GetMc0")),
        Step("22_3", "拾取铁球", Click("GetMc0")),
        Step("22_4", "使用铁球", Use("OpenBtn0", Cannonball)),
        Step("22_4", "拾取小船", Click("GetMc0")),
        Step("22_2_0", "密码输入", Clue("Elmaq_22_GameInfo1")),
        Step("22_2_0", "拾取滑块1和金币0", Click("GetMc0")),
        Step("22_6", "拾取小船", Click("GetMc0")),
        Step("22_6", "倒出金币", Click("OpenBtn0")),
        Step("22_6", "拾取金币1", Click("GetMc1")),
        Step("22_7", "使用小船", Use("OpenBtn0", Boat)),
        Step("22_7", "小游戏跳过", Pass),
        Step("22_7", "拾取眼睛和鲨鱼浮雕", Click("GetMc0")),
        Step("22_5", "使用眼睛", Use("OpenBtn0", Eyes)),
        Step("22_5", "拾取金币2", Click("GetMc0")),
        Step("22_2", "使用鲨鱼浮雕", Use("OpenBtn0", Shark)),
        Step("22_2", "拾取滑块2", Click("GetMc0")),
        Step("22_3_0", "使用滑块", Use("OpenBtn0", Slider)),
        Step("22_0", "查看提示", Visit),
        Step("22_3_0", "密码输入", Clue("Elmaq_22_GameInfo0")),
        Step("22_3", "拾取罗盘", Click("GetMc1")),
        Step("22", "使用三叉戟", Use("OpenBtn0", Trident)),
        Step("22", "使用罗盘", Use("OpenBtn0", Compass)),
        Step("22", "使用金币", Use("OpenBtn0", Coin)),
        Step("22", "逃脱", Click("Next0")),
    ];
}
