using static Ambrel_4;
using static Latchlight.AllStep;

static class Ambrel_4_Steps
{
    public static List<RoomStep> All =>
    [
        Step("4_0", Click("OpenBtn0"), Click("GetMc0")),
        Step("4_1", Click("GetMc0")),
        Step("4_2", Use("OpenBtn0", Token)),
        Step("4_3", Visit),
        Step("4_4_0", Clue("Ambrel_4_GameInfo2"), Click("GetMc0")),
        Step("4_4", Click("GetMc0")),
        Step("4_4", Click("GetMc1")),
        Step("4_1_0", Use("OpenBtn0", Key), Click("GetMc0")),
        Step("4_6", Use("OpenBtn0", Plates), Pass),
        Step("4_5", Clue("Ambrel_4_RadInfo0")),
        Step("4", Click("Next")),
    ];
}
