using static Cedrin_18;
using static Latchlight.AllStep;

static class Cedrin_18_Steps
{
    public static List<RoomStep> All =>
    [
        Step("18_0", Click("OpenBtn0")),
        Step("18_0", Click("GetMc0")),
        Step("18_1", Click("OpenBtn1")),
        Step("18_1", Click("GetMc1")),
        Step("18_1", Click("OpenBtn2")),
        Step("18_1", Click("GetMc2")),
        Step("18_2", Click("GetMc0")),
        Step("18_2", Click("GetMc1")),
        Step("18_3_0", Clue("Cedrin_18_GameInfo0")),
        Step("18_3", Click("GetMc0")),
        Step("18_4_0", Clue("Cedrin_18_GameInfo1")),
        Step("18_4", Use("OpenBtn0", Candle)),
        Step("18_4", Use("OpenBtn1", Match)),
        Step("18_5", Use("OpenBtn0", Scissors)),
        Step("18_5", Use("OpenBtn1", Key)),
        Step("18_5", Click("GetMc0")),
        Step("18_6", Use("OpenBtn0", Crank)),
        Step("18_7", Pass),
        Step("18_7", Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", Hook)),
        Step("18", Use("OpenBtn0", Grapple)),
        Step("18_8", Click("GetMc0")),
        Step("18_9", Use("OpenBtn0", Nightcap)),
        Step("18", Click("Next")),
    ];
}
