using static Dovra_08;
using static Latchlight.AllStep;

static class Dovra_08_Steps
{
    public static List<RoomStep> All =>
    [
        Step("08_0", Click("GetMc0")),
        Step("08_0", Click("GetMc1")),
        Step("08_1", Click("GetMc0")),
        Step("08_1", Click("GetMc1")),
        Step("08_2", Use("OpenBtn0", Fuse)),
        Step("08_2", Use("OpenBtn1", Screwdriver)),
        Step("08_2", Click("GetMc0")),
        Step("08_2_0", Clue("Dovra_08_GameInfo1")),
        Step("08_2", Click("GetMc1")),
        Step("08_3", Use("OpenBtn1", Petrol)),
        Step("08_3", Use("OpenBtn0", Wrench)),
        Step("08_3", Click("OpenBtn2")),
        Step("08_4", Click("GetMc0")),
        Step("08_5", Use("OpenBtn0", Crowbar)),
        Step("08_5_0", Click("GetMc0")),
        Step("08_1_0", Clue("Dovra_08_GameInfo0")),
        Step("08_1_0", Pass),
        Step("08_1_0", Click("OpenBtn0")),
        Step("08_0", Click("GetMc2")),
        Step("08_4", Click("OpenBtn0")),
        Step("08_4_0", Clue("Dovra_08_GameInfo2")),
        Step("08_4", Click("GetMc1")),
        Step("08_6", Use("OpenBtn0", Crank)),
        Step("08", Click("Next0")),
    ];
}
