using static Dovra_11;
using static Latchlight.AllStep;

static class Dovra_11_Steps
{
    public static List<RoomStep> All =>
    [
        Step("11_0_0", Click("OpenBtn0")),
        Step("11_0_1", Visit),
        Step("11_1", Click("OpenBtn0")),
        Step("11_2_0", Clue("Dovra_11_GameInfo4")),
        Step("11_2", Click("GetMc0")),
        Step("11_3", Click("GetMc0")),
        Step("11_3", Visit),
        Step("11_4_0", Clue("Dovra_11_GameInfo5")),
        Step("11_4", Click("GetMc0")),
        Step("11_5", Use("OpenBtn0", Scissors)),
        Step("11_5", Click("GetMc0")),
        Step("11_6", Use("OpenBtn0", Pliers)),
        Step("11_6", Click("GetMc0")),
        Step("11_7", Use("OpenBtn0", Apples)),
        Step("11_7_0", Pass),
        Step("11", Click("Next0")),
    ];
}
