using static Cedrin_40;
using static Latchlight.AllStep;

static class Cedrin_40_Steps
{
    public static List<RoomStep> All =>
    [
        Step("40_1", Click("OpenBtn0")),
        Step("40_1", Click("OpenBtn3")),
        Step("40_1", Click("GetMc1")),
        Step("40_1", Click("OpenBtn1")),
        Step("40_1_0", Pass),
        Step("40_1_0", Click("GetMc0")),
        Step("40_1", Click("OpenBtn2"), Click("GetMc0")),
        Step("tool_1", Use("OpenBtn0", Scissors)),
        Step("40_2_0", Use("OpenBtn0", Strip)),
        Step("40_0", Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", Hairpin)),
        Step("40_2_1_0", Clue("Cedrin_40_GameInfo0")),
        Step("40_3", Click("GetMc0")),
        Step("40_4", Click("GetMc0")),
        Step("40_6", Use("OpenBtn0", Eye)),
        Step("40_6", Click("GetMc0")),
        Step("40_6", Click("GetMc1")),
        Step("40_2_0", Use("OpenBtn1", Piece)),
        Step("40_2_1", Click("OpenBtn0")),
        Step("40_2_1", Click("OpenBtn1")),
        Step("40_2_1", Click("OpenBtn3")),
        Step("40_5", Visit),
        Step("40_6_0", Clue("Cedrin_40_GameInfo1")),
        Step("40_6_0", Click("GetMc0")),
        Step("40_7", Use("OpenBtn0", Key)),
        Step("40", Click("Next0")),
    ];
}
