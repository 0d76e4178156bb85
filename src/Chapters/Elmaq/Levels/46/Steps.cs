using static Elmaq_46;
using static Latchlight.AllStep;

static class Elmaq_46_Steps
{
    public static List<RoomStep> All =>
    [
        Step("46_0", "拾取车轮", Click("GetMc0")),
        Step("46_0", "拾取连接线", Click("GetMc1")),
        Step("46_0", "抬起箱子", Call("DoHit", 0)),
        Step("46_0_0", "密码输入", Clue("Elmaq_46_GameInfo0")),
        Step("46_0", "拾取身份牌", Click("GetMc2")),
        Step("46_2", "使用车轮", Use("OpenBtn0", Wheel)),
        Step("46_3", "使用连接线", Use("OpenBtn0", AirHose)),
        Step("46_1_0", "密码输入", Click("OpenBtn0"), Clue("Elmaq_46_GameInfo1"), Call("DoKaiMenHit", 0)),
        Step("46_5", "拾取天线", Click("GetMc0")),
        Step("46_5_0", "密码输入", Clue("Elmaq_46_GameInfo2")),
        Step("46_4", "连接气管", Click("OpenBtn0")),
        Step("46_6", "打开门", Click("OpenBtn0")),
        Step("46_6_0", "使用天线", Use("OpenBtn0", Antenna)),
        Step("46_6_0_0", "密码输入", Clue("Elmaq_46_GameInfo3")),
        Step("46_6_0", "使用电池", Use("OpenBtn1", Battery)),
        Step("46_1_0", "密码输入", Call("ClickRobotGameHit", 0), Clue("Elmaq_46_GameInfo4"), Pass),
        Step("46_1_0", "迷宫游戏返回", Call("ClickRobotGameHit", 0), Pass),
        Step("46_6", "脱下宇航服", Click("OpenBtn1")),
        Step("46_6", "使用宇航服", Use("OpenBtn2", Suit)),
    ];
}
