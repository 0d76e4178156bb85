using static Birsk_31;
using static Latchlight.AllStep;

static class Birsk_31_Steps
{
    public static List<RoomStep> All =>
    [
        Step("31_0", Click("GetMc0")),
        Step("31_0", Click("GetMc1")),
        Step("31_1", Use("OpenBtn0", Horn)),
        Step("31_1", Click("GetMc0")),
        Step("31_2", Use("OpenBtn0", Crowbar)),
        Step("31_2", Click("GetMc0")),
        Step("31_3_0", Use("OpenBtn0", Key)),
        Step("31_3_0", Click("GetMc0")),
        Step("31_3_0", Click("GetMc1")),
        Step("31_3_1", Clue("Birsk_31_GameInfo1")),
        Step("31_3", Click("GetMc0")),
        Step("tool_1", Use("OpenBtn0", Hammer)),
        Step("31_4", Use("OpenBtn0", Net)),
        Step("31_5", Use("OpenBtn2", Wrench)),
        Step("31_5", Use("OpenBtn3", Wrench)),
        Step("31_5", Click("GetMc1")),
        Step("31_6_0", Use("OpenBtn0", Gear)),
        Step("31_6_0", Pass),
        Step("31_6", Click("Next0")),
    ];
}
