using static Birsk_19;
using static Latchlight.AllStep;

static class Birsk_19_Steps
{
    public static List<RoomStep> All =>
    [
        Step("19_0", Click("OpenBtn0")),
        Step("19_0", Click("GetMc0")),
        Step("19_1", Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", Corkscrew)),
        Step("19_2", Clue("Birsk_19_GameInfo0")),
        Step("19_2", Click("GetMc0")),
        Step("19_3_0", Use("OpenBtn0", TrunkKey)),
        Step("19_3", Click("GetMc0")),
        Step("19_4", Use("OpenBtn0", Fan)),
        Step("19_4", Click("GetMc0")),
        Step("19_5", Use("OpenBtn0", Dancer)),
        Step("19_5", Clue("Birsk_19_GameInfo1")),
        Step("19_5", Click("GetMc0")),
        Step("19_6", Use("OpenBtn0", Gong)),
        Step("19", Click("Next")),
    ];
}
