using static Elmaq_16;
using static Latchlight.AllStep;

static class Elmaq_16_Steps
{
    public static List<RoomStep> All =>
    [
        Step("16_0", "看提示", Visit),
        Step("16_3", "打开书本", Click("OpenBtn0")),
        Step("16_2", "移开画框", Click("OpenBtn0")),
        Step("16_2", "拾取圆环", Click("GetMc0")),
        Step("16_1", "使用圆环", Use("OpenBtn0", Ring)),
        Step("16_1_0", "密码输入", Clue("Elmaq_16_GameInfo2")),
        Step("16_1", "拾取小游戏道具", Click("GetMc0")),
        Step("16_2_0", "使用小游戏道具", Use("OpenBtn0", Cube)),
        Step("16_2_0", "小游戏", Pass),
        Step("16_4", "移开画框", Click("OpenBtn0")),
        Step("16_4_0", "密码输入", Clue("Elmaq_16_GameInfo3")),
        Step("16_4", "拾取钥匙", Click("GetMc0")),
        Step("16_5", "使用钥匙", Use("OpenBtn0", Key)),
        Step("16", "逃脱", Click("Next0")),
    ];
}
