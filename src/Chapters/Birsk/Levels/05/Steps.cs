using static Birsk_05;
using static Latchlight.AllStep;

static class Birsk_05_Steps
{
    public static List<RoomStep> All =>
    [
        Step("05", Click("GetMc0")),
        Step("05", Use("OpenBtn5", Corn)),
        Step("05_0", Click("GetMc0")),
        Step("05", Use("OpenBtn6", Bulb)),
        Step("05_1", Clue("Birsk_05_GameInfo0")),
        Step("05_2", Click("GetMc0")),
        Step("05_3", Clue("Birsk_05_GameInfo1")),
        Step("05_4", Click("GetMc0")),
        Step("05", Use("OpenBtn3", Key)),
        Step("05", Click("OpenBtn4")),
        Step("05_5", Use("OpenBtn0", Sparkler)),
        Step("05_5", Pass),
        Step("05", Click("OpenBtn7")),
    ];
}
