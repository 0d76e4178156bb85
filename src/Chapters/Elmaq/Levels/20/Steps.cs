using static Elmaq_20;
using static Latchlight.AllStep;

static class Elmaq_20_Steps
{
    public static List<RoomStep> All =>
    [
        Step("20_0", "看鱼颜色提示-1", Visit),
        Step("20_1", "看鱼颜色提示-2", Visit),
        Step("20_2", "鱼颜色小游戏", Clue("Elmaq_20_GameInfo0")),
        Step("20_2", "拾取鲸鱼道具", Click("GetMc0")),
        Step("20_7", "玩贝壳小游戏", Pass),
        Step("20_7", "拾取贝壳道具", Click("GetMc0")),
        Step("20_4", "拾取海马道具", Click("GetMc0")),
        Step("20_3", "拾取螃蟹道具", Click("GetMc0")),
        Step("20_3_0", "看密码提示", Visit),
        Step("20_6", "使用鲸鱼道具", Use("OpenBtn0", Whale)),
        Step("20_6", "使用海马道具", Use("OpenBtn1", Seahorse)),
        Step("20_6", "使用贝壳道具", Use("OpenBtn2", Shell)),
        Step("20_6", "使用螃蟹道具", Use("OpenBtn3", Crab)),
        Step("20_6_0", "输入密码", Clue("Elmaq_20_GameInfo1")),
        Step("20", "下一关", Click("Next0")),
    ];
}
