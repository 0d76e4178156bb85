using static Dovra_24;
using static Latchlight.AllStep;

static class Dovra_24_Steps
{
    public static List<RoomStep> All =>
    [
        Step("24_1", Visit),
        Step("24_2", Clue("Dovra_24_GameInfo2")),
        Step("24_2", Click("GetMc0")),
        Step("24_6", Use("OpenBtn0", LastPanel)),
        Step("24_6", Pass),
        Step("24_6", Click("GetMc0")),
        Step("24_3", Use("OpenBtn0", Roof)),
        Step("24_0", Click("GetMc0")),
        Step("24_0", Click("GetMc1")),
        Step("24_5_0", Clue("Dovra_24_GameInfo4")),
        Step("24_5", Click("GetMc1")),
        Step("24_4", Use("OpenBtn0", Books)),
        Step("24_4", Clue("Dovra_24_GameInfo3")),
        Step("24_4", Click("GetMc0")),
        Step("24_5", Use("OpenBtn0", Stick)),
        Step("24_5", Click("GetMc0")),
        Step("24_0_0", Use("OpenBtn0", Walkers)),
        Step("24_0_0", Pass),
        Step("24_0_0", Click("GetMc0")),
        Step("24_7", Use("OpenBtn0", Key)),
        Step("24", Click("Next0")),
    ];
}
