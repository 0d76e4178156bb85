using static Cedrin_35;
using static Latchlight.AllStep;

static class Cedrin_35_Steps
{
    public static List<RoomStep> All =>
    [
        Step("35_0", Click("OpenBtn0")),
        Step("35_0", Click("GetMc0")),
        Step("35_0", Click("GetMc1")),
        Step("35_0", Click("OpenBtn1")),
        Step("35_0_0", Pass),
        Step("35_0", Click("GetMc2")),
        Step("35_1", Use("OpenBtn0", Wax)),
        Step("35_1", Click("GetMc0")),
        Step("35_2", Click("GetMc0")),
        Step("35_2", Click("GetMc1")),
        Step("35_3", Use("OpenBtn0", Seal)),
        Step("35_3_0", Clue("Cedrin_35_GameInfo0")),
        Step("35_3_1", Clue("Cedrin_35_GameInfo0")),
        Step("35_3", Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", Clasp)),
        Step("35_4", Clue("Cedrin_35_GameInfo1")),
        Step("35", Click("GetMc0")),
        Step("35", Use("OpenBtn0", Key)),
        Step("35", Click("Next0")),
    ];
}
