using static Dovra_18;
using static Latchlight.AllStep;

static class Dovra_18_Steps
{
    public static List<RoomStep> All =>
    [
        Step("18_0", Click("GetMc0")),
        Step("18_0", Click("GetMc1")),
        Step("18_0", Click("GetMc2")),
        Step("18_1", Use("OpenBtn0", Tile)),
        Step("18_1", Pass),
        Step("18_1", Click("GetMc0")),
        Step("18_1", Click("GetMc1")),
        Step("18_2", Use("OpenBtn0", RedButton), Click("OpenBtn0")),
        Step("18_6", Pass),
        Step("18_3", Click("GetMc0")),
        Step("18_3", Use("OpenBtn0", BenchKey), Click("GetMc1")),
        Step("tool_1", Use("OpenBtn0", Screwdriver)),
        Step("18_4", Click("GetMc0")),
        Step("18_4", Use("OpenBtn0", Lever)),
        Step("18_5", Use("OpenBtn0", Badge), Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", Pliers)),
        Step("18_5_0", Clue("Dovra_18_GameInfo0")),
        Step("18_5", Click("GetMc1")),
        Step("18_4", Use("OpenBtn1", DriveKey)),
        Step("18", Click("Next0")),
    ];
}
