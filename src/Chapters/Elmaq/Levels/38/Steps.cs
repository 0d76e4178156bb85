using static Elmaq_38;
using static Latchlight.AllStep;

static class Elmaq_38_Steps
{
    public static List<RoomStep> All =>
    [
        Step("38_0", Click("GetMc0")),
        Step("38_1", Click("GetMc0")),
        Step("38_1", "使用硬币", Use("OpenBtn0", Coin)),
        Step("38_1", Click("GetMc0")),
        Step("38_2", "使用财神", Use("OpenBtn0", Jockey)),
        Step("38_2", Click("GetMc0")),
        Step("38_4", Click("OpenBtn0")),
        Step("38_4", Click("GetMc0")),
        Step("38_5_0", "使用道具", Use("OpenBtn0", Horseshoe)),
        Step("38_5_0", Pass),
        Step("38_5", Click("GetMc0")),
        Step("38_3_1", "滚轮提示图", Clue("Elmaq_38_GameInfo6")),
        Step("38_3", Click("GetMc1")),
        Step("38_3", Use("OpenBtn0", Remote)),
        Step("38_3_0", "随机密码提示", Clue("Elmaq_38_GameInfo2")),
        Step("38_3", Click("GetMc0")),
        Step("38_6", "使用钥匙", Use("OpenBtn0", Key)),
        Step("38", "逃脱", Click("Next0")),
    ];
}
