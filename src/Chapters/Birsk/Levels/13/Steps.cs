using static Birsk_13;
using static Latchlight.AllStep;

static class Birsk_13_Steps
{
    public static List<RoomStep> All =>
    [
        Step("13_0", Click("OpenBtn0")),
        Step("13_4", Use("OpenBtn0", Bucket), Pass, Click("OpenBtn1")),
        Step("13_1_0", Click("OpenBtn0"), Click("GetMc0")),
        Step("tool_0", Click("OpenBtn0"), Clue("Birsk_13_GameInfo0"), Click("OpenBtn1")),
        Step("13_1_0", Use("OpenBtn1", Pearl), Click("OpenBtn2")),
        Step("13_2_0", Use("OpenBtn0", Wheel)),
        Step("13_2_0_0", Pass),
        Step("13_2", Click("GetMc0")),
        Step("13_3", Use("OpenBtn0", GateKey)),
        Step("13", Click("OpenBtn1")),
    ];
}
