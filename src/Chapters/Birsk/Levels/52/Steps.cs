using static Birsk_52;
using static Latchlight.AllStep;

static class Birsk_52_Steps
{
    public static List<RoomStep> All =>
    [
        Step("52", Click("OpenBtn0")),
        Step("52", Click("OpenBtn1")),
        Step("52", Click("OpenBtn2")),
        Step("52", Click("OpenBtn3")),
        Step("52", Click("GetMc0")),
        Step("52", Click("GetMc1")),
        Step("52_0", Click("GetMc0")),
        Step("52_5", Click("GetMc0")),
        Step("52_5", Click("GetMc1")),
        Step("52_1_0", Visit),
        Step("52_1", Use("OpenBtn2", Crank)),
        Step("52_1", Click("OpenBtn1")),
        Step("52_1", Click("OpenBtn1")),
        Step("52_1", Click("GetMc0")),
        Step("52_1", Click("OpenBtn3")),
        Step("52_1", Click("GetMc1")),
        Step("52_2", Use("OpenBtn0", Trunk)),
        Step("52_2", Use("OpenBtn1", Saw)),
        Step("52_2", Click("OpenBtn1_0")),
        Step("52_2", Click("OpenBtn2_1"), Click("OpenBtn0_0")),
        Step("52_2", Click("OpenBtn1_1")),
        Step("52_2", Click("OpenBtn2_2"), Click("OpenBtn0_0")),
        Step("52_2", Click("OpenBtn2_0")),
        Step("52_2", Use("OpenBtn0_1", Peg)),
        Step("52_2", Click("GetMc0")),
        Step("52_3", Click("OpenBtn0"), Click("OpenBtn0"), Click("OpenBtn0")),
        Step("52_3", Click("GetMc0")),
        Step("52_3", Use("OpenBtn1", Arm)),
        Step("52_3_0", Use("OpenBtn0", Peg)),
        Step("52_3", Use("OpenBtn2", Rope)),
        Step("52_4", Pass),
        Step("52_4", Click("GetMc0")),
        Step("52_4", Click("GetMc1")),
        Step("tool_0", Use("OpenBtn0", LeftWing)),
        Step("tool_0", Use("OpenBtn1", RightWing)),
        Step("tool_0", Pass),
        Step("52", Use("OpenBtn4", Bird)),
    ];
}
