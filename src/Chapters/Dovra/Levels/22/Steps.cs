using static Dovra_22;
using static Latchlight.AllStep;

static class Dovra_22_Steps
{
    public static List<RoomStep> All =>
    [
        Step("22_1", Click("GetMc0")),
        Step("22_0", Click("GetMc0")),
        Step("22_0", Use("OpenBtn0", Sponge)),
        Step("22_2", Clue("Dovra_22_GameInfo0")),
        Step("22_2", Click("GetMc0")),
        Step("22_2", Click("GetMc1")),
        Step("22_3_0", Use("OpenBtn0", Knobs)),
        Step("22_3_0", Clue("Dovra_22_GameInfo1")),
        Step("22_3", Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", Bowl)),
        Step("22_1", Use("OpenBtn0", Scoop), Click("GetMc1")),
        Step("22_1", Use("OpenBtn1", Scoop), Click("GetMc2")),
        Step("22_3", Use("OpenBtn0", Coin)),
        Step("22_4_0", Use("OpenBtn0", Chocolate)),
        Step("22_4_0", Clue("Dovra_22_GameInfo2"), Pass),
        Step("22_4", Click("GetMc0")),
        Step("22_5", Use("OpenBtn0", Battery)),
        Step("22_5", Click("GetMc0")),
        Step("22_6", Use("OpenBtn0", Key)),
        Step("22", Click("Next0")),
    ];
}
