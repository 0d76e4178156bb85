using static Ambrel_33;
using static Latchlight.AllStep;

static class Ambrel_33_Steps
{
    public static List<RoomStep> All =>
    [
        Step("33", Click("GetMc0")),
        Step("33_0_0", Use("OpenBtn0", Fish)),
        Step("33_0_1", Clue("Ambrel_33_GameInfo5")),
        Step("33_1_1", Visit),
        Step("33_1_0_0", Click("OpenBtn0")),
        Step("33_1_0_0", Click("OpenBtn1")),
        Step("33_0_0", Click("GetMc0")),
        Step("33_1_0", Click("GetMc0")),
        Step("33_2_0", Click("GetMc0")),
        Step("33_3_0", Use("OpenBtn0", Sun), Click("OpenBtn0")),
        Step("tool_0", Pass),
        Step("33_3_1", Use("OpenBtn0", Sheep)),
        Step("33_4", Clue("Ambrel_33_GameInfo6"), Pass),
        Step("33_4", Click("Next0")),
    ];
}
