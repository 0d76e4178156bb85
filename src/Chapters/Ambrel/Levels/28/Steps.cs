using static Ambrel_28;
using static Latchlight.AllStep;

static class Ambrel_28_Steps
{
    public static List<RoomStep> All =>
    [
        Step("28_0_0", Clue("Ambrel_28_GameInfo0")),
        Step("28_0", Click("GetMc1")),
        Step("28_1_0", Use("OpenBtn0", Handle)),
        Step("28_4", Click("GetMc0")),
        Step("28_2", Use("OpenBtn0", Ring)),
        Step("28_2_0", Clue("Ambrel_28_GameInfo1")),
        Step("28_2", Click("GetMc0")),
        Step("28_3", Use("OpenBtn0", Hat)),
        Step("28_3_0", Clue("Ambrel_28_GameInfo2"), Click("GetMc0")),
        Step("28_2_0", Clue("Ambrel_28_GameInfo3")),
        Step("28_2", Click("GetMc1")),
        Step("28_4", Use("OpenBtn0", Marbles)),
        Step("28_0", Click("GetMc0")),
        Step("28_5_0", Clue("Ambrel_28_GameInfo4")),
        Step("28_5", Click("GetMc0")),
        Step("28_6", Use("OpenBtn0", Hammer), Pass),
        Step("28", Click("Next0")),
    ];
}
