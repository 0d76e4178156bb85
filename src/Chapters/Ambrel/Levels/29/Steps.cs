using static Ambrel_29;
using static Latchlight.AllStep;

static class Ambrel_29_Steps
{
    public static List<RoomStep> All =>
    [
        Step("29_8", Visit),
        Step("29_0", Click("GetMc0")),
        Step("29_1", Use("OpenBtn0", Tail), Click("GetMc0")),
        Step("29_1_0", Clue("Ambrel_29_GameInfo1")),
        Step("29_2_0", Use("OpenBtn0", Marble), Pass),
        Step("29_2", Click("GetMc0")),
        Step("29_3", Use("OpenBtn0", Crescent)),
        Step("29_3", Clue("Ambrel_29_GameInfo3"), Click("GetMc0")),
        Step("29_4_0", Use("OpenBtn0", Wing)),
        Step("29_4", Click("GetMc0")),
        Step("29_5_1", Use("OpenBtn0", Ear)),
        Step("29_5_0", Clue("Ambrel_29_GameInfo0")),
        Step("29_5", Click("GetMc0")),
        Step("29_6", Use("OpenBtn0", House), Click("GetMc0")),
        Step("29_4_2", Use("OpenBtn0", Saddle)),
        Step("29_4", Click("GetMc2")),
        Step("29_7", Use("OpenBtn0", Plate), Pass),
        Step("29", Click("Next0")),
    ];
}
