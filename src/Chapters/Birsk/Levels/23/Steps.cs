using static Birsk_23;
using static Latchlight.AllStep;

static class Birsk_23_Steps
{
    public static List<RoomStep> All =>
    [
        Step("23_2", Click(null)),
        Step("23_3", Click(null)),
        Step("23_4_0", Clue("Birsk_23_GameInfo1")),
        Step("23_4", Click("GetMc0")),
        Step("23_5", Click("GetMc0")),
        Step("23_5_0", Use("OpenBtn0", Wrench)),
        Step("23_5", Click("GetMc1")),
        Step("23_0", Click("GetMc0")),
        Step("23_1", Use("OpenBtn0", DrawerKey), Click("GetMc0")),
        Step("23_6", Use("OpenBtn0", Map)),
        Step("23_6_0", Use("OpenBtn0", Magnifier), Pass),
        Step("tool_0", Click("GetMc0"), Clue("Birsk_23_GameInfo2"), Click("GetMc0")),
        Step("23_7", Use("OpenBtn0", HoldKey)),
        Step("23", Click("Next0")),
    ];
}
