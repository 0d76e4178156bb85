using static Elmaq_40;
using static Latchlight.AllStep;

static class Elmaq_40_Steps
{
    public static List<RoomStep> All =>
    [
        Step("40_0", "拾取棋子1", Click("GetMc0")),
        Step("40_0", "点击旋转花瓶", Click("OpenBtn0")),
        Step("40_1_0", "打开慢密码箱", Clue("Elmaq_40_GameInfo1")),
        Step("40_1", "拾取棋子2", Click("GetMc0")),
        Step("40_1", "拾取火车票", Click("GetMc1")),
        Step("40_2", "拾取书本1", Click("GetMc0")),
        Step("40_2", "打开纸团", Click("OpenBtn0")),
        Step("40_2_0", "查看日历", Clue("Elmaq_40_GameInfo5")),
        Step("40_3", "旋转时钟指针", Clue("Elmaq_40_GameInfo2")),
        Step("40_3", "拾取秒针", Click("GetMc0")),
        Step("40_4", "打开柜子门", Use("OpenBtn0", SecondHand)),
        Step("40_4", "拾取书本2", Click("GetMc0")),
        Step("40_0_0", "使用书本", Use("OpenBtn0", Book)),
        Step("40_0_0", "完成书本游戏", Clue("Elmaq_40_GameInfo0")),
        Step("40_0", "拾取小游戏道具1", Click("GetMc1")),
        Step("40_6", "查看墙上地图", Clue("Elmaq_40_GameInfo7")),
        Step("40_5_0", "打开抽屉", Clue("Elmaq_40_GameInfo3")),
        Step("40_5", "拾取棋子3、小游戏道具2", Click("GetMc0")),
        Step("40_4_0", "使用小游戏道具", Use("OpenBtn0", Wagon)),
        Step("40_4_0", "小游戏", Pass),
        Step("40_4", "获取棋子4", Click("GetMc1")),
        Step("40_9", "使用棋子", Use("OpenBtn0", Chessman)),
        Step("40_9", "小游戏", Pass),
        Step("40_9", "拾取解药", Click("GetMc0")),
        Step("40_7", "使用解药", Use("OpenBtn0", Medicine)),
        Step("40_7", "拾取钥匙", Click("GetMc0")),
        Step("40_8", "使用钥匙", Use("OpenBtn0", Key)),
        Step("40", "逃脱", Click("Next")),
    ];
}
