using static Birsk_25;
using static Latchlight.AllStep;

static class Birsk_25_Steps
{
    public static List<RoomStep> All =>
    [
        Step("25_0", Click("GetMc0")),
        Step("25_1", Click(null)),
        Step("25_1_0", Use("OpenBtn0", Screwdriver)),
        Step("25_1", Click("GetMc0")),
        Step("25_2_0", Clue("Birsk_25_GameInfo1")),
        Step("25_3", Use("OpenBtn0", Tape)),
        Step("25_3", Click("OpenBtn2")),
        Step("25_3_0", Pass),
        Step("25_5", Click("GetMc0")),
        Step("25_7", Use("OpenBtn0", Key)),
        Step("25", Click("Next0")),
    ];
}
