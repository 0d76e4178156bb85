using static Birsk_21;
using static Latchlight.AllStep;

static class Birsk_21_Steps
{
    public static List<RoomStep> All =>
    [
        Step("21_0", Click("GetMc0")),
        Step("21_1", Use("OpenBtn0", Crank)),
        Step("21_1", Click("GetMc0")),
        Step("21_3", Use("OpenBtn0", Key), Click("GetMc0")),
        Step("21_2", Click(null)),
        Step("tool_0", Clue("Birsk_21_GameInfo0")),
        Step("21_5", Use("OpenBtn0", SingingPhone)),
        Step("21_5", Pass),
        Step("21_5", Click("GetMc0")),
        Step("21_4", Click(null)),
        Step("21_6_0", Clue("Birsk_21_GameInfo1")),
        Step("21", Click("Next0")),
    ];
}
