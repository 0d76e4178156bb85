using static Dovra_23;
using static Latchlight.AllStep;

static class Dovra_23_Steps
{
    public static List<RoomStep> All =>
    [
        Step("23_0", Click("GetMc0")),
        Step("23_1_0", Use("OpenBtn0", Badge)),
        Step("23_1_1", Pass),
        Step("23_0", Clue("Dovra_23_GameInfo0")),
        Step("23_0", Click("OpenBtn0"), Pass),
        Step("23_3", Click("GetMc0")),
        Step("23_4", Use("OpenBtn0", Lever)),
        Step("23_0", Click("OpenBtn1")),
        Step("23_4_0", Clue("Dovra_23_GameInfo1")),
        Step("23_4", Click("GetMc0")),
        Step("23_0", Click("OpenBtn2")),
        Step("23_2", Clue("Dovra_23_GameInfo2")),
        Step("23_2", Click("GetMc0")),
        Step("23_5", Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", Battery)),
        Step("23_6", Use("OpenBtn0", LitSun)),
        Step("23_7", Clue("Dovra_23_GameInfo3")),
        Step("23", Click("Next0")),
    ];
}
