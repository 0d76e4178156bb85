using static Dovra_15;
using static Latchlight.AllStep;

static class Dovra_15_Steps
{
    public static List<RoomStep> All =>
    [
        Step("15_1", Call("DoHit", 0)),
        Step("15_2_0", Clue("Dovra_15_GameInfo0")),
        Step("15_2", Click("GetMc0")),
        Step("15_3", Use("OpenBtn0", Cone)),
        Step("15_3", Pass),
        Step("15_3", Click("GetMc0")),
        Step("15_0", Use("OpenBtn0", Bow)),
        Step("15_0", Click("GetMc0")),
        Step("15_4", Use("OpenBtn0", Books)),
        Step("15_4_0", Clue("Dovra_15_GameInfo1")),
        Step("15_4", Click("GetMc0")),
        Step("15_5", Use("OpenBtn0", Eyes)),
        Step("15_5", Click("GetMc0")),
        Step("15_0", Use("OpenBtn1", Glasses)),
        Step("15_0", Click("GetMc1")),
        Step("15_6", Use("OpenBtn0", Key)),
        Step("15", Click("Next")),
    ];
}
