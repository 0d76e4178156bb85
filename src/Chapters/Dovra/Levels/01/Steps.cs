using static Dovra_01;
using static Latchlight.AllStep;

static class Dovra_01_Steps
{
    public static List<RoomStep> All =>
    [
        Step("01_1", Click("GetMc0")),
        Step("01_1", Click("GetMc1")),
        Step("tool_0", Use("OpenBtn0", Handle)),
        Step("01_0", Use("OpenBtn0", Trowel)),
        Step("01_0", Click("GetMc0")),
        Step("01_3", Click("GetMc0")),
        Step("01_4", Click("GetMc0")),
        Step("01_2", Click("OpenBtn0")),
        Step("01_2_0", Use("OpenBtn0", Wheel)),
        Step("01_2_0", Clue("Dovra_01_GameInfo0")),
        Step("01_2", Click("GetMc0")),
        Step("01_5", Use("OpenBtn0", Nose)),
        Step("01_5_0", Use("OpenBtn0", Blocks)),
        Step("01_5_0", Pass),
        Step("01_5", Click("GetMc0")),
        Step("01_6", Use("OpenBtn0", Key)),
        Step("01", Click("Next0")),
    ];
}
