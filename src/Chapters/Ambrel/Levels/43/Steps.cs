using static Ambrel_43;
using static Latchlight.AllStep;

static class Ambrel_43_Steps
{
    public static List<RoomStep> All =>
    [
        Step("43_1", Click("OpenBtn0")),
        Step("43_1", Click("GetMc0")),
        Step("43_3", Click("GetMc0")),
        Step("43_4_0", Clue("Ambrel_43_GameInfo2"), Click("res1")),
        Step("43_2", Visit),
        Step("43_2", Use("OpenBtn0", Leaf)),
        Step("43_2", Use("OpenBtn1", Knob), Click("OpenBtn2")),
        Step("43_8", Clue("Ambrel_43_GameInfo1"), Click("GetMc0")),
        Step("43_0_0", Use("OpenBtn0", Pot), Pass),
        Step("43_0", Click("GetMc0")),
        Step("43_3", Use("OpenBtn0", Can), Click("GetMc1")),
        Step("43_1", Use("OpenBtn1", Cloth)),
        Step("43_1_0", Visit),
        Step("43_7_0", Clue("Ambrel_43_GameInfo0")),
        Step("43_7", Click("OpenBtn0")),
        Step("tool_0", Use("OpenBtn0", Comb)),
        Step("tool_0", Use("OpenBtn0", OtherComb)),
        Step("tool_0", Use("OpenBtn0", Crank)),
        Step("tool_0", Click("OpenBtn1")),
        Step("43_5", Use("OpenBtn0", Honey), Click("OpenBtn1")),
        Step("43_6", Click("OpenBtn0")),
        Step("43_6_0", Use("OpenBtn0", Tile), Pass),
        Step("43", Click("Next")),
    ];
}
