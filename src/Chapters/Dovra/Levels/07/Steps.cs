using static Dovra_07;
using static Latchlight.AllStep;

static class Dovra_07_Steps
{
    public static List<RoomStep> All =>
    [
        Step("07_0", Click("GetMc0")),
        Step("07_1", Use("OpenBtn0", Flag)),
        Step("07_6", Click("GetMc0")),
        Step("07_2", Use("OpenBtn0", Pliers)),
        Step("07_2", Click("GetMc0")),
        Step("07_3", Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", Ribbon)),
        Step("07_3", Use("OpenBtn0", MagnetOnRibbon)),
        Step("07_5", Click("GetMc0")),
        Step("07_4", Use("OpenBtn0", Screwdriver)),
        Step("07_4_0", Clue("Dovra_07_GameInfo0")),
        Step("07_4", Click("GetMc0")),
        Step("07_0", Use("OpenBtn0", Silver)),
        Step("07_0", Click("GetMc1")),
        Step("07_6", Use("OpenBtn0", Skull)),
        Step("07_6", Click("GetMc1")),
        Step("tool_1", Use("OpenBtn0", HotSilver)),
        Step("tool_1", Use("OpenBtn1", Water)),
        Step("tool_1", Click("GetMc0")),
        Step("07_6", Use("OpenBtn1", Key)),
        Step("07", Click("Next0")),
    ];
}
