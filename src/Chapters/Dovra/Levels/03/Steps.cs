using static Dovra_03;
using static Latchlight.AllStep;

static class Dovra_03_Steps
{
    public static List<RoomStep> All =>
    [
        Step("03_0", Click("GetMc0")),
        Step("03_1", Visit),
        Step("03_2_0", Clue("Dovra_03_GameInfo0")),
        Step("03_2", Click("GetMc0")),
        Step("03_3", Use("OpenBtn0", Books)),
        Step("03_3", Clue("Dovra_03_GameInfo1")),
        Step("03_3", Click("GetMc0")),
        Step("03_0_0", Use("OpenBtn0", Plan)),
        Step("03_0_0", Pass),
        Step("03_0", Click("GetMc1")),
        Step("03_4", Use("OpenBtn0", Chalk)),
        Step("03_4", Clue("Dovra_03_GameInfo3")),
        Step("03_4", Click("GetMc0")),
        Step("03_5", Use("OpenBtn0", Remote)),
        Step("03_6_0", Clue("Dovra_03_GameInfo2")),
        Step("03", Click("Next0")),
    ];
}
