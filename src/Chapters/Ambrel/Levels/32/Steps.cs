using static Ambrel_32;
using static Latchlight.AllStep;

static class Ambrel_32_Steps
{
    public static List<RoomStep> All =>
    [
        Step("32_0", Click("GetMc0")),
        Step("32_1_0", Use("OpenBtn0", Apple)),
        Step("32_2", Use("OpenBtn0", Ball), Click("GetMc0")),
        Step("32_0_0", Clue("Ambrel_32_GameInfo0")),
        Step("32_0", Click("GetMc1")),
        Step("32_1_0", Use("OpenBtn0", ToyMouse)),
        Step("32_1", Click("GetMc0")),
        Step("32_3", Use("OpenBtn0", Sponge)),
        Step("32_3_0", Pass),
        Step("32_4_0", Clue("Ambrel_32_GameInfo1")),
        Step("32_4", Click("GetMc0")),
        Step("32_5", Use("OpenBtn0", Banana), Click("OpenBtn1")),
        Step("32_6", Use("OpenBtn0", Key)),
        Step("32", Click("Next")),
    ];
}
