using static Birsk_4;
using static Latchlight.AllStep;

static class Birsk_4_Steps
{
    public static List<RoomStep> All =>
    [
        Step("4", Click("GetMc0")),
        Step("4", Click("GetMc1")),
        Step("4", Click("OpenBtn0"), Click("GetMc2")),
        Step("4_0", Click("OpenBtn0")),
        Step("4_0", Click("OpenBtn1")),
        Step("4_1", Use("OpenBtn0", Books), Clue("Birsk_4_GameInfo0"), Click("OpenBtn1")),
        Step("tool_0", Use("OpenBtn0", Scissors), Click("OpenBtn1")),
        Step("4_2", Use("OpenBtn0", Marble)),
        Step("4_3", Clue("Birsk_4_OpenGame"), Click("OpenBtn0"), Pass),
    ];
}
