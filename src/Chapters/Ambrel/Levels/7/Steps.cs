using static Ambrel_7;
using static Latchlight.AllStep;

static class Ambrel_7_Steps
{
    public static List<RoomStep> All =>
    [
        Step("7_4_0", Clue("Ambrel_7_GameInfo0")),
        Step("7_4_1", Pass),
        Step("7_4_2", Clue("Ambrel_7_GameInfo1")),
        Step("7_4_3", Pass),
        Step("7_4", Click("OpenBtn0")),
        Step("7_7", Use("OpenBtn0", Prism), Click("GetMc0")),
        Step("7_8", Use("OpenBtn0", Key)),
        Step("7", Click("Next")),
    ];
}
