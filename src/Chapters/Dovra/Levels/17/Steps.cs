using static Dovra_17;
using static Latchlight.AllStep;

static class Dovra_17_Steps
{
    public static List<RoomStep> All =>
    [
        Step("17_0", Click("GetMc0")),
        Step("17_1", Use("OpenBtn0", Key), Click("GetMc0")),
        Step("17_1", Click("GetMc1")),
        Step("17_2", Use("OpenBtn0", Crank)),
        Step("17_2_0", Pass),
        Step("17_3", Click("GetMc0")),
        Step("17_4_0", Clue("Dovra_17_GameInfo1")),
        Step("17_4_0", Pass),
        Step("17_5_0", Clue("Dovra_17_GameInfo2")),
        Step("17_5", Click("GetMc1")),
        Step("tool_0", Use("OpenBtn0", Matches)),
        Step("17_6", Use("OpenBtn0", LitLantern)),
        Step("17", Click("Next0")),
    ];
}
