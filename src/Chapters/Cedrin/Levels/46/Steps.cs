using static Cedrin_46;
using static Latchlight.AllStep;

static class Cedrin_46_Steps
{
    public static List<RoomStep> All =>
    [
        Step("46", Click("OpenBtn0")),
        Step("46_0", Click("GetMc1")),
        Step("46_1", Click("GetMc1")),
        Step("46_1", Use("OpenBtn1", TrunkKey)),
        Step("46_1", Click("GetMc0")),
        Step("46_0_0", Use("OpenBtn0", TinWitch)),
        Step("46_0_0", Pass),
        Step("46_0", Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", Opener)),
        Step("46_2", Click("GetMc0")),
        Step("46_3_0", Use("OpenBtn0", Knob)),
        Step("46_3_0", Clue("Cedrin_46_GameShow")),
        Step("46_3", Click("GetMc0")),
        Step("46_4", Click("OpenBtn2")),
        Step("46_4", Use("OpenBtn0", Firewood)),
        Step("46_4", Click("GetMc0")),
        Step("46_4", Use("OpenBtn1", Lantern)),
        Step("46_4", Click("GetMc1")),
        Step("46_1_0", Use("OpenBtn0", LitLantern)),
        Step("46_3_0", Clue("Cedrin_46_GameInfo1")),
        Step("46_3", Click("GetMc1")),
        Step("46_5", Use("OpenBtn0", Whistle)),
        Step("46_5", Pass),
        Step("46_5", Click("GetMc0")),
        Step("46_6", Use("OpenBtn0", Light)),
        Step("46_6", Click("OpenBtn1")),
        Step("46", Click("Next0")),
    ];
}
