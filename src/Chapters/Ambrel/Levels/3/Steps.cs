using static Ambrel_3;
using static Latchlight.AllStep;

static class Ambrel_3_Steps
{
    public static List<RoomStep> All =>
    [
        Step("3_0", Click("GetMc0")),
        Step("3_1", Use("OpenBtn0", Tap)),
        Step("3_2_0", Pass),
        Step("3_3", Click("GetMc0")),
        Step("3_4", Use("OpenBtn0", Slide)),
        Step("3_4_0", Clue("Ambrel_3_GameInfo5")),
        Step("3_5", Clue("Ambrel_3_GameInfo7")),
        Step("3", Click("Next")),
    ];
}
