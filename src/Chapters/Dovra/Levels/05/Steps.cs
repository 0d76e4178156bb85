using static Dovra_05;
using static Latchlight.AllStep;

static class Dovra_05_Steps
{
    public static List<RoomStep> All =>
    [
        Step("05_0", Click("GetMc0")),
        Step("05_1", Use("OpenBtn0", Opener)),
        Step("05_1", Click("GetMc0")),
        Step("05_2_0", Use("OpenBtn0", Plane)),
        Step("05_2_0", Pass),
        Step("05_3", Visit),
        Step("05_6", Click("OpenBtn1")),
        Step("05_0_0", Clue("Dovra_05_GameInfo0")),
        Step("05_0", Click("GetMc1")),
        Step("05_0", Click("GetMc2")),
        Step("05_1", Clue("Dovra_05_GameInfo1")),
        Step("05_1", Click("GetMc1")),
        Step("05_4_0", Use("OpenBtn0", Tile)),
        Step("05_4_0", Pass),
        Step("05_6", Click("OpenBtn0")),
        Step("05_5_0", Clue("Dovra_05_GameInfo2")),
        Step("05_5", Click("GetMc0")),
        Step("05_7", Use("OpenBtn0", Key)),
        Step("05", Click("Next0")),
    ];
}
