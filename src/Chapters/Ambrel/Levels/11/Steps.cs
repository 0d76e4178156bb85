using static Ambrel_11;
using static Latchlight.AllStep;

static class Ambrel_11_Steps
{
    public static List<RoomStep> All =>
    [
        Step("11_0", Click("OpenBtn0"), Click("OpenBtn1")),
        Step("11_1", Visit),
        Step("tool_0", Click("OpenBtn0"), Clue("Ambrel_11_GameInfo0"), Click("OpenBtn1")),
        Step("11_2", Visit),
        Step("11_6_0", Clue("Ambrel_11_GameInfo1")),
        Step("11_6", Click("GetMc0")),
        Step("11_3", Use("OpenBtn0", ThimbleKey), Click("OpenBtn1")),
        Step("11_3", Use("OpenBtn2", ButtonKey), Click("OpenBtn3")),
        Step("11_4", Use("OpenBtn0", Stripes)),
        Step("11_4", Use("OpenBtn1", Curls)),
        Step("11_5", Click("GetMc0")),
        Step("11_5", Click("GetMc1")),
        Step("11_7", Use("OpenBtn0", Animals), Pass),
        Step("11", Click("Next")),
    ];
}
