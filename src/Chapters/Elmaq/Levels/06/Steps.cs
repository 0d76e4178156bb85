using static Elmaq_06;
using static Latchlight.AllStep;

static class Elmaq_06_Steps
{
    public static List<RoomStep> All =>
    [
        Step("06_0", "拾取水勺", Click("GetMc0")),
        Step("06_0", "使用水勺获得纹章", Use("OpenBtn0", Ladle)),
        Step("06_2", "获得石榴", Click("OpenBtn0")),
        Step("tool_0", "获得石榴", Click("OpenBtn0")),
        Step("06_5", "使用石榴获得纹章", Use("OpenBtn0", OpenPomegranate)),
        Step("06_1", "查看茶杯", Click("OpenBtn0")),
        Step("06_1", "查看茶杯", Click("OpenBtn1")),
        Step("06_1", "查看茶杯", Click("OpenBtn2")),
        Step("06_1", "查看茶杯", Click("OpenBtn3")),
        Step("06_3_0", "密码输入", Clue("Elmaq_06_GameInfo0")),
        Step("06_3", "拾取铲子", Click("GetMc0")),
        Step("06_4", "使用铲子", Use("OpenBtn1", Shovel)),
        Step("06_4", "拾取提示纸", Click("GetMc0")),
        Step("06_1_0", "使用纹章", Use("OpenBtn0", Medal)),
        Step("06_1_0", "使用提示纸", Use("OpenBtn0", Plan)),
        Step("06_1_0", "小游戏跳过", Pass),
        Step("06_1_0", "拾取钥匙", Click("GetMc0")),
        Step("06_6", "使用钥匙", Use("OpenBtn0", DoorKey)),
        Step("06", "下一关", Click("Next0")),
    ];
}
