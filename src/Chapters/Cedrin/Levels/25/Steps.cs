using static Cedrin_25;
using static Latchlight.AllStep;

static class Cedrin_25_Steps
{
    public static List<RoomStep> All =>
    [
        Step("25_0_0", Clue("Cedrin_25_GameInfo0")),
        Step("25_0", Click("GetMc0")),
        Step("25_1_0", Use("OpenBtn0", Shears)),
        Step("25_1_0", Click("GetMc0")),
        Step("tool_0", Pass),
        Step("25_2", Click("GetMc0")),
        Step("25_2_0", Pass),
        Step("25_3", Use("OpenBtn0", Arm)),
        Step("25_3_0", Clue("Cedrin_25_GameInfo1")),
        Step("25_3_0", Use("OpenBtn0", Needle)),
        Step("25_3", Clue("Cedrin_25_GameInfo2"), Click("OpenBtn1")),
        Step("25_4", Click("Next0")),
    ];
}
