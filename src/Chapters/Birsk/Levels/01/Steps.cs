using static Birsk_01;
using static Latchlight.AllStep;

static class Birsk_01_Steps
{
    public static List<RoomStep> All =>
    [
        Step("01_0", Click("GetMc1")),
        Step("01_2", Visit),
        Step("01_1_0", Use("OpenBtn0", Receiver), Clue("Birsk_01_GameInfo0")),
        Step("01_1", Click("GetMc0")),
        Step("tool_1", Use("OpenBtn0", Scissors)),
        Step("01_3_0_0", Use("OpenBtn0", MissingCube), Pass),
        Step("01_3_0", Click("GetMc0")),
        Step("tool_0", Click("handle"), Click("getMc0"), Use("OpenBtn0", Crank), Pass, Click("getMc1")),
        Step("01_0", Use("OpenBtn0", Horn), Clue("Birsk_01_GameInfo2"), Click("GetMc0")),
        Step("01_4_0", Use("OpenBtn0", CarKey)),
        Step("01_4", Click("GetMc0")),
        Step("01_3_1", Use("OpenBtn0", GateKey)),
        Step("01_3", Click("Next0")),
    ];
}
