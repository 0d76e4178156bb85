using static Birsk_09;
using static Latchlight.AllStep;

static class Birsk_09_Steps
{
    public static List<RoomStep> All =>
    [
        Step("09_0", Click("GetMc0")),
        Step("09_0", Click("GetMc1")),
        Step("09_1", Use("OpenBtn0", PullRing)),
        Step("09_2", Visit),
        Step("09_3_0", Clue("Birsk_09_GameInfo2")),
        Step("09_3", Click("Goto0")),
        Step("09_3", Clue("Birsk_09_GameInfo1")),
        Step("09_3", Click("GetMc0")),
        Step("09_2", Use("OpenBtn0", Spoon)),
        Step("09_2", Click("GetMc0")),
        Step("09_4", Use("OpenBtn0", WindingKey)),
        Step("09_4", Pass),
        Step("09_5", Pass),
        Step("tool_0", Clue("Birsk_09_GameInfo3")),
        Step("09_6", Clue("Birsk_09_GameInfo0")),
    ];
}
