using static Cedrin_02;
using static Latchlight.AllStep;

static class Cedrin_02_Steps
{
    public static List<RoomStep> All =>
    [
        Step("02", Click("GetMc0")),
        Step("02", Use("OpenBtn0", Purse)),
        Step("02", Click("GetMc1")),
        Step("02_0", Use("OpenBtn0", Purse)),
        Step("02_2_0", Clue("Cedrin_02_GameInfo1")),
        Step("02_2", Click("Goto0")),
        Step("02_2", Click("GetMc0")),
        Step("02_3_0", Use("OpenBtn0", Shell)),
        Step("02_3_0", Clue("Cedrin_02_GameInfo0")),
        Step("02_3", Click("GetMc1")),
        Step("02_3", Use("OpenBtn0", Apple)),
        Step("02_3", Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", Candle)),
        Step("02_4", Use("OpenBtn0", GateKey)),
        Step("02_4", Use("OpenBtn1", CandleLantern)),
    ];
}
