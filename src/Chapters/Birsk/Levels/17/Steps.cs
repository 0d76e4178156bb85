using static Birsk_17;
using static Latchlight.AllStep;

static class Birsk_17_Steps
{
    public static List<RoomStep> All =>
    [
        Step("17_3", Click("GetMc0")),
        Step("17_3", Click("GetMc1")),
        Step("17_2", Use("OpenBtn0", Tile)),
        Step("17_2", Clue("Birsk_17_GameInfo0")),
        Step("17_2", Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", Picture)),
        Step("tool_0", Clue("Birsk_17_GameInfo1")),
        Step("17_4", Use("OpenBtn0", SmallKey)),
        Step("17_4", Click("GetMc0")),
        Step("17_5", Use("OpenBtn0", Lantern)),
        Step("17_5", Click("GetMc0")),
        Step("tool_1", Pass),
        Step("17_6", Use("OpenBtn0", DoorKey)),
        Step("17", Click("Next0")),
    ];
}
