using static Dovra_06;
using static Latchlight.AllStep;

static class Dovra_06_Steps
{
    public static List<RoomStep> All =>
    [
        Step("06_0", Click("GetMc0")),
        Step("06_0", Click("GetMc1")),
        Step("06_1", Click("GetMc0")),
        Step("06_1", Use("OpenBtn0", Trowel)),
        Step("06_1", Click("GetMc1")),
        Step("06_3_0", Clue("Dovra_06_GameInfo0")),
        Step("06_3", Click("GetMc0")),
        Step("06_3", Click("GetMc1")),
        Step("06_4", Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", Rope)),
        Step("06_5", Use("OpenBtn0", Torch)),
        Step("06_5", Use("OpenBtn1", RopedHook)),
        Step("06_5", Use("OpenBtn2", RopedHook)),
        Step("06_2", Use("OpenBtn0", Eye)),
        Step("06_2", Use("OpenBtn1", Ball)),
        Step("06_2_0", Pass),
        Step("06_2", Click("GetMc0")),
        Step("06_6", Use("OpenBtn0", Key)),
        Step("06", Click("Next0")),
    ];
}
