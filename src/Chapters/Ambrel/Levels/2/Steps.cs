using static Ambrel_2;
using static Latchlight.AllStep;

static class Ambrel_2_Steps
{
    public static List<RoomStep> All =>
    [
        Step("2_0", Click("OpenBtn0"), Click("GetMc0")),
        Step("2_1", Use("OpenBtn0", Battery)),
        Step("2_2", Visit),
        Step("2_4_0", Clue("Ambrel_2_GameInfo6")),
        Step("2_4", Click("Goto0"), Pass),
        Step("2_0_0", Visit),
        Step("2_3_0", Clue("Ambrel_2_GameInfo4")),
        Step("2_3", Click("GetMc0")),
        Step("2_5", Use("OpenBtn0", Torch), Click("GetMc0")),
        Step("2_6", Use("OpenBtn0", Card)),
        Step("2", Click("Next")),
    ];
}
