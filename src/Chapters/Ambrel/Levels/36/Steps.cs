using static Ambrel_36;
using static Latchlight.AllStep;

static class Ambrel_36_Steps
{
    public static List<RoomStep> All =>
    [
        Step("36_1", Visit),
        Step("36_3", Clue("Ambrel_36_GameInfo1"), Click("GetMc0")),
        Step("36_0", Use("OpenBtn1", Fiddle), Click("GetMc1")),
        Step("36_2_0", Use("OpenBtn0", Marble), Pass),
        Step("36_2", Click("GetMc1")),
        Step("36_4_0", Use("OpenBtn0", Rose)),
        Step("36_2", Click("GetMc0")),
        Step("36_0", Use("OpenBtn0", Flute), Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", Stick)),
        Step("36_6", Use("OpenBtn0", Hammer), Pass, Click("GetMc0")),
        Step("tool_1", Click("OpenBtn0"), Click("GetMc0")),
        Step("36_5", Use("OpenBtn0", Clapper)),
        Step("36", Click("Next0")),
    ];
}
