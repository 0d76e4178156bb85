using static Cedrin_06;
using static Latchlight.AllStep;

static class Cedrin_06_Steps
{
    public static List<RoomStep> All =>
    [
        Step("06_0", Click("GetMc1")),
        Step("06_0_1", Clue("Cedrin_06_GameInfo0")),
        Step("06_0", Click("GetMc0")),
        Step("06_0_0", Pass),
        Step("06_0", Click("GetMc2")),
        Step("tool_0", Click("OpenBtn0")),
        Step("06_1", Clue("Cedrin_06_GameInfo1")),
        Step("06_2", Click("GetMc0")),
        Step("06_3", Use("OpenBtn0", Cups)),
        Step("06_3", Pass),
        Step("06_3", Click("GetMc0")),
        Step("06_4", Use("OpenBtn0", Matches)),
        Step("06_4", Use("OpenBtn2", Cinnamon)),
        Step("06_4", Use("OpenBtn3", Matches)),
        Step("06", Click("Next0")),
    ];
}
