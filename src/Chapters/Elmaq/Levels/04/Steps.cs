using static Elmaq_04;
using static Latchlight.AllStep;

static class Elmaq_04_Steps
{
    public static List<RoomStep> All =>
    [
        Step("04_0", "拾取书", Click("GetMc0")),
        Step("04_4", "查看玫瑰花提示", Clue("Elmaq_04_Mask0")),
        Step("04_1", "拾取盆栽1", Click("GetMc0")),
        Step("04_1_0", "输入暗格密码", Clue("Elmaq_04_GameInfo0")),
        Step("04_6", "查看门牌信息", Clue("Elmaq_04_Mask1")),
        Step("04_1", "拾取蝴蝶徽章", Click("GetMc1")),
        Step("04_3", "拾取盆栽2", Click("GetMc0")),
        Step("04_3_0", "使用书", Use("OpenBtn0", Book)),
        Step("04_3_0", "摆放书本位置", Clue("Elmaq_04_GameInfo2")),
        Step("04_3", "拾取蜻蜓徽章", Click("GetMc1")),
        Step("04_2", "使用盆栽", Use("OpenBtn0", Pots)),
        Step("04_2", "盆栽小游戏", Pass),
        Step("04_5_0", "使用徽章", Use("OpenBtn0", Insects)),
        Step("04_5_0", "摆放徽章位置", Clue("Elmaq_04_GameInfo3")),
        Step("04_5", "拾取钥匙", Click("GetMc0")),
        Step("04_6", "使用钥匙", Use("OpenBtn0", HiveKey)),
        Step("04", "逃脱", Click("Next0")),
    ];
}
