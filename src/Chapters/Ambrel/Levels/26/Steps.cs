using static Ambrel_26;
using static Latchlight.AllStep;

static class Ambrel_26_Steps
{
    public static List<RoomStep> All =>
    [
        Step("26_2", Click("GetMc0")),
        Step("26_5", Click("GetMc0")),
        Step("26_1_0", Use("OpenBtn0", Buttons), Clue("Ambrel_26_GameInfo1")),
        Step("26_1", Click("GetMc0")),
        Step("26_0_1", Clue("Ambrel_26_GameInfo0"), Click("GetMc0")),
        Step("26_2_0", Clue("Ambrel_26_GameInfo2"), Clue("Ambrel_26_GameInfo3"), Click("GetMc0")),
        Step("26_3_0", Use("OpenBtn0", Kit), Pass),
        Step("26_3", Click("GetMc0")),
        Step("26_4", Use("OpenBtn0", Dumbbells), Clue("Ambrel_26_GameInfo4"), Click("GetMc0")),
        Step("26_6", Use("OpenBtn0", Ball), Click("GetMc0")),
        Step("26_7", Use("OpenBtn0", Belt)),
        Step("26", Click("Next0")),
    ];
}
