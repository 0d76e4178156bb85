using static Dovra_33;
using static Latchlight.AllStep;

static class Dovra_33_Steps
{
    public static List<RoomStep> All =>
    [
        Step("33_5", Click("GetMc0")),
        Step("33_4", Click("OpenBtn0")),
        Step("33_5_0", Clue("Dovra_33_GameInfo2")),
        Step("33_5", Click("GetMc1")),
        Step("33_1", Use("OpenBtn0", Badge)),
        Step("33_1", Click("GetMc0")),
        Step("33_2", Use("OpenBtn0", Fuse)),
        Step("33_2", Clue("Dovra_33_GameInfo1")),
        Step("33_3", Click("GetMc0")),
        Step("33_3", Use("OpenBtn0", Screwdriver)),
        Step("33_3", Click("GetMc1")),
        Step("33_2_0", Use("OpenBtn0", Bulb)),
        Step("33_2_0", Pass),
        Step("33_0", Use("OpenBtn0", Lever)),
        Step("33_0", Click("OpenBtn1")),
        Step("33_0", Clue("Dovra_33_GameInfo0")),
        Step("33", Click("Next0")),
    ];
}
