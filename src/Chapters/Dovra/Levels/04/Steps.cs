using static Dovra_04;
using static Latchlight.AllStep;

static class Dovra_04_Steps
{
    public static List<RoomStep> All =>
    [
        Step("04", Click("GetMc0")),
        Step("04_0", Click("OpenBtn0")),
        Step("04_0", Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", Hook)),
        Step("04_1", Use("OpenBtn0", HookedRod)),
        Step("04_2", Use("OpenBtn0", TinFish)),
        Step("04_2", Click("GetMc0")),
        Step("04_3", Use("OpenBtn0", Scissors)),
        Step("04_3", Click("GetMc0")),
        Step("04_2_0", Clue("Dovra_04_GameInfo0")),
        Step("04_2", Click("GetMc1")),
        Step("04_1", Use("OpenBtn1", Syringe)),
        Step("04_4_0", Use("OpenBtn0", Apple)),
        Step("04_4_0", Pass),
        Step("04_4", Click("GetMc0")),
        Step("04_1", Use("OpenBtn2", Hammer)),
        Step("04_1", Click("GetMc0")),
        Step("04_5", Use("OpenBtn0", Key)),
        Step("04", Click("Next0")),
    ];
}
