using static Birsk_48;
using static Latchlight.AllStep;

static class Birsk_48_Steps
{
    public static List<RoomStep> All =>
    [
        Step("48_0", Click("GetMc0")),
        Step("48_1", Use("OpenBtn0", WindingKey), Click("GetMc0")),
        Step("48_2_0", Use("OpenBtn0", SmallKey)),
        Step("48_2_0_0", Pass),
        Step("48_2_0", Click("GetMc0")),
        Step("48_4", Use("OpenBtn0", Plate)),
        Step("48_4_0", Clue("Birsk_48_GameInfo1")),
        Step("48_3_0", Clue("Birsk_48_GameInfo0")),
        Step("48_3_1", Pass),
        Step("48_2", Clue("Birsk_48_GameWin"), Click("GetMc0")),
        Step("tool_0", Click("OpenBtn0")),
        Step("tool_0", Click("GetMc0")),
        Step("tool_0", Pass),
        Step("tool_0", Use("OpenBtn1", Crank)),
        Step("tool_0", Pass),
        Step("tool_0", Click("GetMc1")),
        Step("48_5", Use("OpenBtn0", DoorKey)),
        Step("48", Click("Next")),
    ];
}
