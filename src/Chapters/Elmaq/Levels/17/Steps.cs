using static Elmaq_17;
using static Latchlight.AllStep;

static class Elmaq_17_Steps
{
    public static List<RoomStep> All =>
    [
        Step("17_6", "点击翻转", Click("OpenBtn1")),
        Step("17_3_0", "盒子密码", Clue("Elmaq_17_GameInfo1")),
        Step("17_3", "拾取星星徽章", Click("GetMc0")),
        Step("17_0", "点击移开星球仪", Click("OpenBtn0")),
        Step("17_0", "使用圆盘", Use("OpenBtn1", Disc)),
        Step("17_0_0", "转盘小游戏", Pass),
        Step("17_0", "拾取镜头", Click("GetMc0")),
        Step("17_4", "使用镜头", Use("OpenBtn0", Lens)),
        Step("17_4_0", "星座小游戏", Pass),
        Step("17_1", "查看星座提示", Click("OpenBtn2")),
        Step("17_2", "拾取太阳徽章", Click("GetMc0")),
        Step("17_6", "时钟按钮", Clue("Elmaq_17_GameInfo0"), Click("OpenBtn0")),
        Step("17_6", "时钟密码", Clue("Elmaq_17_GameInfo0")),
        Step("17_6", "拾取月亮徽章", Click("GetMc0")),
        Step("17_5", "使用星星徽章", Use("OpenBtn0", StarBadge)),
        Step("17_5", "使用月亮徽章", Use("OpenBtn1", MoonBadge)),
        Step("17_5", "使用太阳徽章", Use("OpenBtn2", SunBadge)),
        Step("17_5", "旋转旋钮", Clue("Elmaq_17_GameInfo2")),
        Step("17", "逃脱", Click("Next0")),
    ];
}
