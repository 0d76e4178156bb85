using static Ambrel_19;
using static Latchlight.AllStep;

static class Ambrel_19_Steps
{
    public static List<RoomStep> All =>
    [
        Step("19_0", Clue("Ambrel_19_GameInfo1")),
        Step("19_0", Click("GetMc0")),
        Step("19_1", Click("GetMc0")),
        Step("19_2", Use("OpenBtn2", Spade)),
        Step("19_2", Click("OpenBtn0")),
        Step("19_2_0", Click("OpenBtn0")),
        Step("19_2_0", Click("GetMc0")),
        Step("19_2", Use("OpenBtn1", Magnet)),
        Step("19_2", Click("GetMc0")),
        Step("19_3_0", Use("OpenBtn0", Marble)),
        Step("19_3", Click("GetMc0")),
        Step("19_4", Use("OpenBtn0", Battery)),
        Step("19_4", Click("GetMc0")),
        Step("19_5", Use("OpenBtn0", Wing)),
        Step("19_5", Pass),
        Step("19_5", Click("GetMc0")),
        Step("19_6", Use("OpenBtn0", Butterfly)),
        Step("19", Click("Next")),
    ];
}
