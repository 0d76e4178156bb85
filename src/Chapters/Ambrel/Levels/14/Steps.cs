using static Ambrel_14;
using static Latchlight.AllStep;

static class Ambrel_14_Steps
{
    public static List<RoomStep> All =>
    [
        Step("14_0", Visit),
        Step("14_1", Click("GetMc0")),
        Step("14_1_0", Clue("Ambrel_14_GameInfo0")),
        Step("14_1", Click("GetMc1")),
        Step("14_2", Use("OpenBtn0", Magnet), Click("GetMc0")),
        Step("14_3_0", Use("OpenBtn0", Pawns), Pass),
        Step("14_3", Click("GetMc0")),
        Step("14_4", Clue("Ambrel_14_GameInfo1"), Click("GetMc0")),
        Step("14", Use("OpenBtn0", Crown), Click("GetMc0")),
        Step("14_5", Use("OpenBtn0", GoldenDie)),
        Step("14", Click("Next")),
    ];
}
