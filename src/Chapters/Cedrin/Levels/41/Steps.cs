using static Cedrin_41;
using static Latchlight.AllStep;

static class Cedrin_41_Steps
{
    public static List<RoomStep> All =>
    [
        Step("41", Click("GetMc0")),
        Step("41_0", Click("GetMc0")),
        Step("41_1", Use("OpenBtn0", Tongs)),
        Step("41_3", Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", Hook), Click("OpenBtn0")),
        Step("41_4", Use("OpenBtn0", HookedPole)),
        Step("41_2", Use("OpenBtn0", Handle), Click("GetMc0")),
        Step("41_3", Use("OpenBtn0", Iron)),
        Step("41_1_0", Clue("Cedrin_41_GameInfo0")),
        Step("41_1", Click("GetMc0")),
        Step("41_5_0", Use("OpenBtn0", Stamper), Pass),
        Step("41_5", Click("OpenBtn0")),
        Step("41_1", Use("OpenBtn1", Scissors)),
        Step("41_1_1", Clue("Cedrin_41_GameInfo1")),
        Step("41_1", Click("GetMc1")),
        Step("41_1", Click("GetMc2")),
        Step("41_5_1", Use("OpenBtn0", TapWheel)),
        Step("41_5", Click("GetMc2")),
        Step("41_0", Use("OpenBtn0", Soap), Use("OpenBtn0", HotWater), Click("OpenBtn0")),
        Step("41_6", Use("OpenBtn0", Suds)),
        Step("41", Click("Next")),
    ];
}
