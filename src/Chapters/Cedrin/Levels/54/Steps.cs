using static Cedrin_54;
using static Latchlight.AllStep;

static class Cedrin_54_Steps
{
    public static List<RoomStep> All =>
    [
        Step("54_1", Click("GetMc0")),
        Step("54_4", Use("OpenBtn0", Matches)),
        Step("54_4", Click("OpenBtn1")),
        Step("54_4", Click("OpenBtn2")),
        Step("54_0", Visit),
        Step("54_6_0", Clue("Cedrin_54_GameInfo1")),
        Step("54_6", Click("GetMc0")),
        Step("54_7", Click("GetMc1")),
        Step("54_3", Use("OpenBtn0", Sun)),
        Step("54_9", Pass),
        Step("54_2_0", Clue("Cedrin_54_GameInfo0")),
        Step("54_2", Click("GetMc0")),
        Step("54_7", Use("OpenBtn0", Moon)),
        Step("54_7", Click("GetMc0")),
        Step("tool_0", Click("OpenBtn0")),
        Step("tool_0", Click("OpenBtn1")),
        Step("tool_0", Clue("Cedrin_54_GameInfo2")),
        Step("tool_0", Click("OpenBtn2")),
        Step("tool_0", Click("OpenBtn3")),
        Step("54_8", Click("Next0")),
    ];
}
