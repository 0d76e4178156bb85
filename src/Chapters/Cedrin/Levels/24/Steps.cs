using static Cedrin_24;
using static Latchlight.AllStep;

static class Cedrin_24_Steps
{
    public static List<RoomStep> All =>
    [
        Step("24_1", Click("GetMc0")),
        Step("24_5", Click("GetMc0")),
        Step("24_0", Use("OpenBtn0", Match)),
        Step("24_0", Click("GetMc0")),
        Step("24_2", Visit),
        Step("24_3", Use("OpenBtn0", Coal)),
        Step("24_4", Use("OpenBtn0", Candle)),
        Step("24_4", Pass),
        Step("24_4", Click("GetMc0")),
        Step("24_4_0", Clue("Cedrin_24_GameInfo0")),
        Step("24_4", Click("GetMc1")),
        Step("24_0", Use("OpenBtn0", Twigs)),
        Step("24", Click("OpenBtn1")),
        Step("24_1_0", Pass),
        Step("24_5_0", Clue("Cedrin_24_GameInfo1"), Pass),
        Step("24_5", Click("GetMc1")),
        Step("24_6", Use("OpenBtn0", Disc)),
        Step("24", Click("Next0")),
    ];
}
