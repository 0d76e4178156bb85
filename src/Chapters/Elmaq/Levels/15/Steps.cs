using static Elmaq_15;
using static Latchlight.AllStep;

static class Elmaq_15_Steps
{
    public static List<RoomStep> All =>
    [
        Step("15_0", "拾取杆-1", Click("GetMc0")),
        Step("15_1", "拾取杆-2", Click("GetMc0")),
        Step("15_2", "看提示", Visit),
        Step("15_3", "使用杆", Use("OpenBtn0", Rod)),
        Step("15_3", "查看提示", Clue("Elmaq_15_GameInfo0")),
        Step("15_3", "拾取提示图", Click("GetMc0")),
        Step("15_5_0", "查看提示", Clue("Elmaq_15_GameInfo1")),
        Step("15_5", "拾取红色咖啡豆-1", Click("GetMc0")),
        Step("15_4", "拾取蓝色咖啡豆-2", Click("GetMc0")),
        Step("15_6", "使用咖啡豆", Use("OpenBtn0", Beans)),
        Step("15_6_0", "咖啡豆小游戏", Pass),
        Step("15_6", "拾取钥匙", Click("GetMc0")),
        Step("15_7", "使用钥匙", Use("OpenBtn0", Key)),
        Step("15", "逃脱", Click("Next0")),
    ];
}
