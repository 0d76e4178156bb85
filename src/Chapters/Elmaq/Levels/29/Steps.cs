using static Elmaq_29;
using static Latchlight.AllStep;

static class Elmaq_29_Steps
{
    public static List<RoomStep> All =>
    [
        Step("29_0", "拾取铲子", Click("GetMc0")),
        Step("29_1", "使用铲子", Use("OpenBtn0", Shovel)),
        Step("29_1", "拾取信箱钥匙", Click("GetMc0")),
        Step("29_2", "打开信箱", Use("OpenBtn0", MailboxKey)),
        Step("29_2", "拾取拆信刀", Click("GetMc0")),
        Step("29_0", "使用拆信刀", Use("OpenBtn0", LetterOpener)),
        Step("29_0", "拾取消防箱钥匙", Click("GetMc1")),
        Step("29_3", "使用消防箱钥匙", Use("OpenBtn0", FireBoxKey)),
        Step("29_3_0", "水管小游戏", Pass),
        Step("29_3", "拾取按钮3", Click("GetMc0")),
        Step("29_4", "打开封条1", Click("OpenBtn0")),
        Step("29_4", "打开封条2", Click("OpenBtn1")),
        Step("29_4", "打开封条3", Click("OpenBtn2")),
        Step("29_4", "打开封条4", Click("OpenBtn3")),
        Step("29_4", "打开封条5", Click("OpenBtn4")),
        Step("29_4", "拾取按钮1", Click("GetMc0")),
        Step("29_5", "拿开地毯", Click("OpenBtn0")),
        Step("29_5", "拾取按钮2", Click("GetMc0")),
        Step("29_6_0", "图案密码", Clue("Elmaq_29_GameInfo0")),
        Step("29_6_1", "使用空开按钮", Use("OpenBtn0", BreakerButton)),
        Step("29_6_1", "开关小游戏", Pass),
        Step("29_5_0", "开门", Clue("Elmaq_29_GameInfo1")),
        Step("29", "逃脱", Click("Next0")),
    ];
}
