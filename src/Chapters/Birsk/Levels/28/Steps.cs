using static Birsk_28;
using static Latchlight.AllStep;

// The level's clues have the number 31 in their names.
static class Birsk_28_Steps
{
    public static List<RoomStep> All =>
    [
        Step("28_0", Click("OpenBtn0")),
        Step("28_1_0", Pass),
        Step("28_1", Click("GetMc0")),
        Step("28_2", Click("GetMc0")),
        Step("28_3_0", Use("OpenBtn0", Pebble)),
        Step("28_3_0", Pass),
        Step("28_3", Click("GetMc0")),
        Step("28_4_0", Use("OpenBtn0", DrawerKey)),
        Step("28_4_0", Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", Clapper)),
        Step("28_5", Use("OpenBtn0", Bell)),
        Step("28_5", Clue("Birsk_31_GameInfo3")),
        Step("28_5", Click("GetMc0")),
        Step("28_2", Use("OpenBtn0", Leaf)),
        Step("28_4", Clue("Birsk_31_GameInfo2")),
        Step("28_4", Click("Next0")),
    ];
}
