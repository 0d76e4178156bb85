using static Elmaq_35;
using static Latchlight.AllStep;

static class Elmaq_35_Steps
{
    public static List<RoomStep> All =>
    [
        Step("35", "点击女灵魂体", Click("OpenBtn0")),
        Step("35", "点击男灵魂体", Click("OpenBtn1")),
        Step("35_0", "拾取硬币1", Click("GetMc0")),
        Step("35_1", "拾取硬币2", Click("GetMc0")),
        Step("35_2", "使用硬币,获得体重卡", Use("OpenBtn0", Coin), Click("GetMc0")),
        Step("tool_0", "使用体重卡", Click("OpenBtn0")),
        Step("35_6", "拾取图纸", Click("GetMc0")),
        Step("35_3_0", "输入密码", Clue("Elmaq_35_GameInfo0")),
        Step("35_3", "拾取电话卡和游戏币", Click("GetMc0")),
        Step("35_5", "使用金币", Use("OpenBtn0", Token)),
        Step("35_5_0", "玩老虎机游戏", Pass),
        Step("35_5", "拾取兑换券", Click("GetMc0")),
        Step("35_4", "使用电话卡", Use("OpenBtn0", PhoneCard)),
        Step("35_4_0", "打电话密码", Clue("Elmaq_35_GameInfo1")),
        Step("35_6", "使用兑换券", Use("OpenBtn0", Voucher)),
        Step("35_6_0", "选座位", Clue("Elmaq_35_GameInfo2")),
        Step("35_6", "拾取电影票", Click("GetMc1")),
        Step("35_7", "调整挂钟", Clue("Elmaq_35_GameInfo3")),
        Step("35_8", "使用电影票", Use("OpenBtn0", Ticket)),
        Step("35", "逃脱", Click("Next0")),
    ];
}
