using static Cedrin_14;
using static Latchlight.AllStep;

static class Cedrin_14_Steps
{
    public static List<RoomStep> All =>
    [
        Step("14_0", Click("OpenBtn0")),
        Step("14_2", Click("OpenBtn0")),
        Step("14_2", Click("OpenBtn1")),
        Step("tool_0", Click("OpenBtn0"), Click("OpenBtn1")),
        Step("14_1_0", Use("OpenBtn0", Nut)),
        Step("14_1", Click("GetMc0")),
        Step("14_3", Click("GetMc0")),
        Step("14_3", Click("GetMc1")),
        Step("14_3", Click("GetMc2")),
        Step("14_4", Click("GetMc0")),
        Step("14_6", Use("OpenBtn0", Wolf), Click("OpenBtn1")),
        Step("tool_1", Use("OpenBtn0", Feather), Click("OpenBtn1")),
        Step("14_6", Use("OpenBtn2", Goose), Click("OpenBtn3")),
        Step("tool_2", Use("OpenBtn0", Feather), Click("OpenBtn1")),
        Step("14_6", Use("OpenBtn4", Frog), Click("OpenBtn5")),
        Step("tool_3", Use("OpenBtn0", Feather), Click("OpenBtn1")),
        Step("14_6", Use("OpenBtn6", Snail), Click("OpenBtn7")),
        Step("14_8", Use("OpenBtn0", Net)),
        Step("14_7", Use("OpenBtn0", Tile), Pass, Use("OpenBtn1", Clasp), Click("GetMc0")),
        Step("14_5", Use("OpenBtn0", GateKey)),
        Step("14", Click("Next")),
    ];
}
