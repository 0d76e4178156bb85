using static Ambrel_22;
using static Latchlight.AllStep;

static class Ambrel_22_Steps
{
    public static List<RoomStep> All =>
    [
        Step("22_3", Visit),
        Step("22_5_0", Clue("Ambrel_22_GameInfo2")),
        Step("22_5", Click("GetMc0")),
        Step("22_5", Click("GetMc1")),
        Step("22_2", Click("GetMc0")),
        Step("22_0", Click("OpenBtn0")),
        Step("22_0_0_0", Use("OpenBtn0", Frogs), Pass),
        Step("22_0_0", Click("GetMc0")),
        Step("22_2", Use("OpenBtn0", Tab)),
        Step("22_4_0", Clue("Ambrel_22_GameInfo0")),
        Step("22_4", Click("GetMc0")),
        Step("22_1", Click("OpenBtn0"), Use("OpenBtn0", Trumpet), Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", Scissors), Click("GetMc0")),
        Step("22_3", Click("OpenBtn0")),
        Step("22_3_0", Use("OpenBtn0", Sun)),
        Step("22_6_0", Clue("Ambrel_22_GameInfo1")),
        Step("22", Click("Next")),
    ];
}
