using static Elmaq_51;
using static Latchlight.AllStep;

static class Elmaq_51_Steps
{
    public static List<RoomStep> All =>
    [
        Step("51_0", "拾取秋季日历", Click("GetMc0")),
        Step("51_4", "拾取冬季日历", Click("GetMc0")),
        Step("51_1", "使用秋季日历", Use("OpenBtn0", AutumnCalendar)),
        Step("51_1", "使用冬季日历", Use("OpenBtn0", WinterCalendar)),
        Step("51_1", "向上切换季节", Click("OpenBtn1")),
        Step("51_1", "向下切换季节", Click("OpenBtn2")),
        Step("51_2_0", "密码输入DHBF", Clue("Elmaq_51_winter"), Visit), // a letter for each sign of the wheels, from A
        Step("51_2_0", "密码输入DHBF", Clue("Elmaq_51_springAndAutumn"), Clue("Elmaq_51_GameInfo5")),
        Step("51_2", "拾取飞镖靶", Clue("Elmaq_51_springAndAutumn"), Click("GetMc0")),
        Step("51_3", "密码输入8641", Clue("Elmaq_51_GameInfo6")),
        Step("51_3", "拾取游戏卡", Click("GetMc0")),
        Step("51_0", "使用游戏卡", Use("OpenBtn0", GameCard)),
        Step("51_0_0", "跳过小游戏", Pass),
        Step("51_0", "拾取碎纸", Click("GetMc1")),
        Step("51_4_0", "电脑密码设置和输入点亮屏幕", Clue("Elmaq_51_spring"), Click("OpenBtn0")),
        Step("51_4_0", "电脑密码设置", Clue("Elmaq_51_spring"), Clue("Elmaq_51_GameInfo7")),
        Step("51_4_0", "电脑密码输入", Clue("Elmaq_51_autumnAndWinter"), Clue("Elmaq_51_GameInfo7")),
        Step("51_4_0", "电脑密码设置和输入d打开文件夹", Clue("Elmaq_51_autumnAndWinter"), Click("OpenBtn1")),
        Step("51_5", "查看墙壁密码提示", Visit),
        Step("51_6_0", "密码输入", Clue("Elmaq_51_GameInfo8")),
        Step("51_6", "拾取笔记本", Click("GetMc0")),
        Step("tool_0", "打开书本", Click("OpenBtn0")),
        Step("tool_0", "使用碎纸", Use("OpenBtn1", TornPaper)),
        Step("51_5", "墙壁按下提示", Clue("Elmaq_51_GameInfo9")),
        Step("51_1_0", "钟表提示", Clue("Elmaq_51_GameInfo10")),
        Step("51_1", "拾取钥匙", Click("GetMc0")),
        Step("tool_0", "使用钥匙", Use("OpenBtn2", Key)),
    ];
}
