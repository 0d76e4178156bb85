using static Birsk_07;
using static Latchlight.AllStep;

static class Birsk_07_Steps
{
    public static List<RoomStep> All =>
    [
        Step("07_0", Click("GetMc0")),
        Step("07_1", Click("GetMc1")),
        Step("07_2", Use("OpenBtn0", Key)),
        Step("07_2", Click("GetMc0")),
        Step("07_1", Use("OpenBtn0", Knob)),
        Step("07_1", Pass),
        Step("07_1", Click("GetMc0")),
        Step("07_3", Use("OpenBtn0", Crank)),
        Step("07_3", Clue("Birsk_07_GameInfo0")),
        Step("07_3", Click("GetMc0")),
        Step("07_4", Use("OpenBtn0", Candle)),
        Step("07_5_0", Clue("Birsk_07_GameInfo1")),
        Step("07_5", Click("GetMc0")),
        Step("07_6", Use("OpenBtn0", CartWheel)),
        Step("07_6", Pass),
        Step("07_6", Click("GetMc0")),
        Step("07_7", Use("OpenBtn0", Mallet)),
        Step("07_7", Pass),
    ];
}
