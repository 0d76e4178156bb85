namespace Latchlight;

public static partial class AllStep
{
    static List<RoomStep> Elmaq_48() => [
        Step("48_0", "拾取扑克牌1", Click("GetMc0")),
        Step("48_1", "拾取拉环", Click("GetMc0")),
        Step("48_2_0", "旋转拼图小游戏", Pass),
        Step("48_2", "使用拉环", Use("OpenBtn0", 0)),
        Step("48_2", "拾取雕像", Click("GetMc0")),
        Step("48_3", "使用雕像", Use("OpenBtn0", 1)),
        Step("48_3", "拾取帽子钥匙", Click("GetMc0")),
        Step("48_4", "拾取扑克牌2", Click("GetMc0")),
        Step("48_4", "使用拉环", Use("OpenBtn0", 2)),
        Step("48_4_0", "完成扑克牌小游戏", Pass),
        Step("48_4", "拾取拼图三角板", Click("GetMc1")),
        Step("48_5_0", "使用拼图三角板", Use("OpenBtn0", 3)),
        Step("48_5_0", "完成拼图小游戏", Pass),
        Step("48_5", "拾取菱形宝石", Click("GetMc0")),
        Step("48_5", "拾取地球仪旋钮", Click("GetMc1")),
        Step("48_6_0", "使用地球仪旋钮", Use("OpenBtn0", 5)),
        Step("48_6_1", "使用菱形宝石", Use("OpenBtn0", 4)),
        Step("48_6_1", "完成七巧板小游戏", Pass),
        Step("48_6", "拾取鸟头钥匙", Click("GetMc0")),
        Step("48_7", "使用鸟头钥匙", Use("OpenBtn0", 6)),
        Step("48_7", "拾取扑克牌3", Click("GetMc0")),
        Step("48_2", "使用3张扑克牌", Use("OpenBtn0", 7)),
        Step("48_8", "使用提示打开门", Clue("Elmaq_48_GameInfo0")),
        Step("48", "逃脱", Click("Next0")),
    ];

    static List<RoomStep> Elmaq_49() => [
        Step("49_3", "拾取金字牌匾", Click("GetMc0")),
        Step("49_2", "拾取木字牌匾", Click("GetMc0")),
        Step("49_4", "使用金字牌匾", Use("OpenBtn0", 3)),
        Step("49_4", "使用木字牌匾", Use("OpenBtn1", 2)),
        Step("49_5", "-----密码输入", Clue("Elmaq_49_GameInfo0")), // answer + name: the 5 signs of the elements
        Step("49_0", "拾取枪头", Click("GetMc0")),
        Step("49_1", "拿开砖头", Click("OpenBtn0")),
        Step("49_1", "使用枪头撬开地砖", Use("OpenBtn1", 0)),
        Step("49_1", "拾取狮子圆盘", Click("GetMc0")),
        Step("49_6_0", "使用狮子圆盘", Use("OpenBtn0", 1)),
        Step("49_6_0", "华容道小游戏", Pass),
        Step("49_6", "拾取积木1", Click("GetMc0")),
        Step("49_7", "点击雕花", Click("OpenBtn0")),
        Step("49_7", "拾取积木2", Click("GetMc0")),
        Step("49_8_0", "使用积木1", Use("OpenBtn0", 4)),
        Step("49_8_0", "使用积木2", Use("OpenBtn1", 5)),
        Step("49_8_0", "积木小游戏", Pass),
        Step("49_8", "拾取雕花", Click("GetMc0")),
        Step("49_9", "使用雕花", Use("OpenBtn0", 6)),
        Step("49_9", "拾取木字按钮", Click("GetMc0")),
        Step("49_2", "使用木字按钮", Use("OpenBtn0", 7)),
        Step("49_2", "五行小游戏", Pass),
        Step("49", "逃脱", Click("Next")),
    ];

    static List<RoomStep> Elmaq_50() => [
        Step("50_0", "拾取打火机", Click("GetMc0")),
        Step("50_1", "使用打火机", Use("OpenBtn0", 2)),
        Step("50_1", "小游戏1", Pass),
        Step("50_1", "拾取棋盒", Click("GetMc0")),
        Step("50_2", "拾取小木块_0", Click("GetMc0")),
        Step("50_2_0", "使用棋盒", Use("OpenBtn0", 6)),
        Step("50_2_0", "小游戏2", Pass),
        Step("50_2", "提示纸", Click("GetMc1")),
        Step("50_4_0", "密码输入", Clue("Elmaq_50_GameInfo0")), // name + answer: 3 digits
        Step("50_4", "拾取小木块_1和门上密码提示纸", Click("GetMc0")),
        Step("50_4_1", "密码输入----", Clue("Elmaq_50_GameInfo1")), // name + answer: the names of 4 colours
        Step("50_4_1", "拾取门上密码提示纸", Click("GetMc0")),
        Step("50_5", "使用小木块", Use("OpenBtn0", 0)),
        Step("50_5", "密码输入", Clue("Elmaq_50_GameInfo2")),
        Step("50", "逃脱", Click("Next0")),
    ];

    static List<RoomStep> Elmaq_51() => [
        Step("51_0", "拾取秋季日历", Click("GetMc0")),
        Step("51_4", "拾取冬季日历", Click("GetMc0")),
        Step("51_1", "使用秋季日历", Use("OpenBtn0", 1)),
        Step("51_1", "使用冬季日历", Use("OpenBtn0", 5)),
        Step("51_1", "向上切换季节", Click("OpenBtn1")),
        Step("51_1", "向下切换季节", Click("OpenBtn2")),
        Step("51_2_0", "密码输入", Clue("Elmaq_51_winter"), Visit), // name + answer: 4 capitals
        Step("51_2_0", "密码输入", Clue("Elmaq_51_springAndAutumn"), Clue("Elmaq_51_GameInfo5")), // name + the same answer
        Step("51_2", "拾取飞镖靶", Clue("Elmaq_51_springAndAutumn"), Click("GetMc0")),
        Step("51_3", "密码输入", Clue("Elmaq_51_GameInfo6")), // name + answer: 4 digits
        Step("51_3", "拾取游戏卡", Click("GetMc0")),
        Step("51_0", "使用游戏卡", Use("OpenBtn0", 4)),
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
        Step("tool_0", "使用碎纸", Use("OpenBtn1", 0)),
        Step("51_5", "墙壁按下提示", Clue("Elmaq_51_GameInfo9")),
        Step("51_1_0", "钟表提示", Clue("Elmaq_51_GameInfo10")),
        Step("51_1", "拾取钥匙", Click("GetMc0")),
        Step("tool_0", "使用钥匙", Use("OpenBtn2", 2)),
    ];

    // Two rooms: 52 and 53.
    static List<RoomStep> Elmaq_52() => [
        Step("52_1", "拾取铁丝", Click("GetMc0")),
        Step("52_5", "使用铁丝", Use("OpenBtn0", 0)),
        Step("53_0_0", "点击电脑开机", Click("OpenBtn0")),
        Step("53_0_0", "点击打开文件", Click("OpenBtn1")),
        Step("53_0", "点击打开抽屉", Click("OpenBtn0")),
        Step("53_0", "拾取档案纸", Click("GetMc0")),
        Step("53_2", "查看监控", Clue("Elmaq_52_Mask2")),
        Step("52_2", "输入密码", Clue("Elmaq_52_GameInfo0")), // name + answer: 4 digits
        Step("52_3", "拾取勺子", Click("GetMc0")),
        Step("52_4", "点击拿开枕头", Click("OpenBtn0")),
        Step("52_4", "拾取火柴", Click("GetMc0")),
        Step("52_4", "使用勺子", Use("OpenBtn1", 1)),
        Step("52_4", "拾取钥匙", Click("GetMc1")),
        Step("53_0", "使用钥匙", Use("OpenBtn1", 3)),
        Step("53_0", "拾取提示纸", Click("GetMc1")),
        Step("tool_0", "使用火柴", Use("OpenBtn0", 2)),
        Step("53_1_0", "输入密码", Clue("Elmaq_52_GameInfo1")), // name + answer: 5 capitals
        Step("53_1", "拾取道具", Click("GetMc0")),
        Step("53_3", "使用道具", Use("OpenBtn0", 5)),
        Step("53_3", "小游戏", Pass),
        Step("53", "逃脱", Click("Next0")),
    ];

    static List<RoomStep> Elmaq_53() => [
        Step("53_0", "拾取撬棍", Click("GetMc0")),
        Step("53_1", "使用撬棍", Use("OpenBtn0", 0)),
        Step("53_1", "拾取课铃", Click("GetMc0")),
        Step("53_2", "查看课表", Click("OpenBtn0")),
        Step("53_3", "使用课铃", Use("OpenBtn0", 2)),
        Step("53_3_0", "时钟转动", Clue("Elmaq_53_GameInfo1")), // name + answer: the time, as in 3:05
        Step("53_0", "拾取本子", Click("GetMc1")),
        Step("53_1_0", "密码输入", Clue("Elmaq_53_GameInfo0")), // name + answer: 5 digits
        Step("53_1", "拾取小游戏道具", Click("GetMc1")),
        Step("53_8", "使用小游戏道具", Use("OpenBtn0", 3)),
        Step("53_8", "小游戏", Pass),
        Step("53_4", "拾取锤子", Click("GetMc0")),
        Step("53_4", "拾取钥匙", Click("GetMc1")),
        Step("53_5", "使用钥匙拉闸灭火", Use("OpenBtn0", 5)),
        Step("53_7", "查看大门密码提示", Clue("Elmaq_53_Mask1")), // name + answer: 5 capitals
        Step("53_6", "使用锤子", Use("OpenBtn0", 4)),
        Step("53_6_0", "输入密码", Clue("Elmaq_53_GameInfo2")), // name + the same answer
        Step("53_6", "拾取大门钥匙", Click("GetMc0")),
        Step("53_7", "使用钥匙开门", Use("OpenBtn0", 6)),
        Step("53", "逃脱", Click("Next0")),
    ];

    static List<RoomStep> Elmaq_54() => [
        Step("54_0", "打开柜子", Click("OpenBtn0")),
        Step("54_0", "拾取鼠标", Click("GetMc0")),
        Step("54_1", "撕下便签", Click("OpenBtn0")),
        Step("54_1", "使用鼠标", Use("OpenBtn3", 0)),
        Step("54_1_0", "点击进入", Click("OpenBtn0")),
        Step("54_1_0", "点击输入密码", Click("OpenBtn1")),
        Step("54_1_0", "密码输入", Clue("Elmaq_54_GameInfo0")), // name + answer: 5 digits
        Step("54_1_0", "打开图片", Click("OpenBtn2")),
        Step("54_2_1", "按下牙齿密码输入", Clue("Elmaq_54_GameInfo1")),
        Step("54_2_1", "拾取钥匙", Click("GetMc0")),
        Step("54_0", "使用钥匙打开柜子", Use("OpenBtn1", 1)),
        Step("54_0", "拾取X光片", Click("GetMc1")),
        Step("54_3", "拾取小游戏道具_0", Click("GetMc0")),
        Step("54_3", "拾取观片灯开关", Click("GetMc1")),
        Step("54_7", "使用X光片", Use("OpenBtn0", 6)),
        Step("54_7", "使用观片灯开关", Use("OpenBtn1", 2)),
        Step("54_6", "密码输入", Clue("Elmaq_54_GameInfo2")), // name + answer: 4 digits
        Step("54_6", "拾取小游戏道具_1", Click("GetMc0")),
        Step("54_4", "小游戏", Clue("Elmaq_54_GameInfo6"), Pass),
        Step("54_5", "查看图形密码提示", Visit),
        Step("54_2_0", "图形密码输入", Clue("Elmaq_54_GameInfo3")),
        Step("54_2", "拾取小游戏道具_3", Click("GetMc0")),
        Step("54_8", "使用小游戏道具", Use("OpenBtn0", 3)),
        Step("54_8", "小游戏", Pass),
        Step("54", "逃脱", Click("Next0")),
    ];
}
