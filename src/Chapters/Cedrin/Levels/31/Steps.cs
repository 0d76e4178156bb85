using static Cedrin_31;
using static Latchlight.AllStep;

static class Cedrin_31_Steps
{
    public static List<RoomStep> All =>
    [
        Step("31_0", Click("GetMc0")),
        Step("31_0", Click("GetMc1")),
        Step("31_1", Use("OpenBtn0", Crowbar)),
        Step("31_1", Click("GetMc0")),
        Step("31_2", Use("OpenBtn0", Note)),
        Step("31_2", Click("GetMc0")),
        Step("31_7", Use("OpenBtn0", StoneEgg)),
        Step("31_7", Click("GetMc0")),
        Step("31_3", Visit),
        Step("31_4_0", Use("OpenBtn0", Crank)),
        Step("31_4_0", Clue("Cedrin_31_GameInfo1")),
        Step("31_4", Click("GetMc0")),
        Step("31_4", Click("GetMc1")),
        Step("31_0", Use("OpenBtn2", Corn)),
        Step("31_0", Click("GetMc2")),
        Step("31_0", Click("GetMc3")),
        Step("31_2", Use("OpenBtn1", DoubleNote)),
        Step("31_2", Click("GetMc1")),
        Step("31_5_0", Use("OpenBtn0", Plaque), Pass),
        Step("31_5_1", Pass),
        Step("31_5", Click("GetMc0")),
        Step("31_6", Use("OpenBtn0", HouseKey)),
        Step("31_8", Visit),
        Step("31_9", Clue("Cedrin_31_GameInfo2")),
        Step("31", Click("Next0")),
    ];
}
