using static Elmaq_12;
using static Latchlight.AllStep;

static class Elmaq_12_Steps
{
    public static List<RoomStep> All =>
    [
        Step("12_0", "拾取拉杆", Click("GetMc0")),
        Step("12_0", "拾取卡片", Click("GetMc1")),
        Step("12_1", "使用拉杆", Use("OpenBtn0", Lever)),
        Step("12_1", "拾取金币", Click("GetMc0")),
        Step("12_2", "打开小窗", Click("OpenBtn0")),
        Step("12_2", "使用金币", Use("OpenBtn1", Coin)),
        Step("12_2", "拾取筹码1", Click("GetMc0")),
        Step("12_3", "查看提示", Clue("Elmaq_12_Mask3")),
        Step("12_4_0", "扑克桌1密码", Clue("Elmaq_12_GameInfo0")),
        Step("12_4", "拾取筹码2", Click("GetMc0")),
        Step("12_5", "使用筹码1", Use("OpenBtn0", Counter)),
        Step("12_5", "小游戏", Pass),
        Step("12_5", "拾取入场券", Click("GetMc0")),
        Step("12_6", "扑克桌2密码", Clue("Elmaq_12_GameInfo1")),
        Step("12_6", "拾取提示纸", Click("GetMc0")),
        Step("12_7", "使用卡片", Use("OpenBtn0", Card)),
        Step("12_7", "使用入场券", Use("OpenBtn1", Ticket)),
        Step("12_7", "大门密码", Clue("Elmaq_12_GameInfo2")),
        Step("12", "逃脱", Click("Next0")),
    ];
}
