using static Ambrel_23;
using static Latchlight.AllStep;

static class Ambrel_23_Steps
{
    public static List<RoomStep> All =>
    [
        Step("23_0", Click("OpenBtn0"), Click("GetMc0")),
        Step("23_1", Visit),
        Step("23_3", Click("OpenBtn0"), Click("OpenBtn0"), Click("OpenBtn0"), Click("GetMc0")),
        Step("23_3_0", Clue("Ambrel_23_GameInfo3")),
        Step("23_3", Click("GetMc1")),
        Step("23_3", Click("GetMc2")),
        Step("23_5_0", Clue("Ambrel_23_GameInfo4")),
        Step("23_5_1", Click("GetMc0")),
        Step("23_2", Clue("Ambrel_23_GameInfo0"), Click("GetMc0")),
        Step("23_2_0", Use("OpenBtn0", Helmet), Clue("Ambrel_23_GameInfo5")),
        Step("23_2", Click("GetMc1")),
        Step("23_4_0", Use("OpenBtn0", Bird), Pass),
        Step("23_4", Clue("Ambrel_12_GameInfo0"), Click("GetMc0")), // this clue belongs to level 12 and never gets into the notebook here
        Step("23_6", Use("OpenBtn0", Wheel)),
        Step("23_6", Use("OpenBtn0", Bell)),
        Step("23", Click("Next")),
    ];
}
