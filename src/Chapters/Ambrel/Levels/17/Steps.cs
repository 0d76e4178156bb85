using static Ambrel_17;
using static Latchlight.AllStep;

static class Ambrel_17_Steps
{
    public static List<RoomStep> All =>
    [
        Step("17_0", Visit),
        Step("17_1", Visit),
        Step("17_2", Visit),
        Step("17_3", Visit),
        Step("17_5", Visit),
        Step("17_6_0", Clue("Ambrel_17_GameInfo5")),
        Step("17_6", Click("GetMc0")),
        Step("17_6", Click("GetMc1")),
        Step("17_0", Use("OpenBtn0", SmallKey), Click("OpenBtn1")),
        Step("17_0", Click("OpenBtn2")),
        Step("17_4", Use("OpenBtn0", Scissors), Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", Stamp), Click("OpenBtn0")),
        Step("tool_1", Use("OpenBtn0", StampedLetter), Click("OpenBtn0")),
        Step("17_7", Use("OpenBtn0", Messenger)),
        Step("17", Click("Next")),
    ];
}
