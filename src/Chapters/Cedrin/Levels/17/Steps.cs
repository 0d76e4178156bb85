using static Cedrin_17;
using static Latchlight.AllStep;

static class Cedrin_17_Steps
{
    public static List<RoomStep> All =>
    [
        Step("17_0", Click("OpenBtn1")),
        Step("17_0", Click("GetMc0")),
        Step("17_0", Click("OpenBtn2")),
        Step("17_5", Visit),
        Step("17_0_0", Clue("Cedrin_17_GameInfo0")),
        Step("17_0_0", Click("GetMc0")),
        Step("17_1", Pass),
        Step("17_1", Click("GetMc0")),
        Step("17_2", Use("OpenBtn0", Knife)),
        Step("17_2", Click("GetMc0")),
        Step("17_2", Click("GetMc1")),
        Step("17_3", Use("OpenBtn0", Knife)),
        Step("17_3", Click("OpenBtn1")),
        Step("17_3", Click("OpenBtn2")),
        Step("17_3", Click("OpenBtn3")),
        Step("17_3", Click("GetMc0")),
        Step("17_4", Click("OpenBtn0")),
        Step("17_4", Click("GetMc0")),
        Step("17_6", Use("OpenBtn0", Books)),
        Step("17_6", Clue("Cedrin_17_GameInfo1")),
        Step("17_6_0", Use("OpenBtn0", Crystal)),
        Step("17_6_0", Pass),
        Step("17_6_0", Use("OpenBtn0", Card)),
        Step("17", Click("Next0")),
    ];
}
