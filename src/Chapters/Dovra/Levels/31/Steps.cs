using static Dovra_31;
using static Latchlight.AllStep;

static class Dovra_31_Steps
{
    public static List<RoomStep> All =>
    [
        Step("31_0", Click("GetMc0")),
        Step("31_1", Use("OpenBtn0", Screwdriver)),
        Step("31_1", Click("GetMc0")),
        Step("31_2", Use("OpenBtn0", Cover)),
        Step("31_2", Pass),
        Step("31_2", Click("GetMc0")),
        Step("31_3", Use("OpenBtn0", Hand)),
        Step("31_3", Click("OpenBtn1")),
        Step("31_4_0", Clue("Dovra_31_GameInfo0")),
        Step("31_4", Click("GetMc0")),
        Step("31_0", Clue("Dovra_31_GameInfo1")),
        Step("31_5_0", Clue("Dovra_31_GameInfo2")),
        Step("31_5", Click("GetMc0")),
        Step("31_6", Use("OpenBtn0", Drink)),
        Step("31_6", Pass),
        Step("31_6", Click("GetMc0")),
        Step("31_7", Use("OpenBtn0", Key)),
        Step("31", Click("Next0")),
    ];
}
