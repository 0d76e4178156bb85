using static Birsk_41;
using static Latchlight.AllStep;

static class Birsk_41_Steps
{
    public static List<RoomStep> All =>
    [
        Step("41_0", Click("GetMc0")),
        Step("41_0", Click("GetMc1")),
        Step("41_1", Use("OpenBtn0", Knob)),
        Step("41_1", Pass),
        Step("41_1", Click("GetMc0")),
        Step("41_2", Use("OpenBtn0", CupboardKey)),
        Step("41_2", Click("OpenBtn1")),
        Step("41_2", Click("GetMc0")),
        Step("41_3", Use("OpenBtn0", LargeBatteries)),
        Step("41_3", Click("GetMc0")),
        Step("tool_1", Use("OpenBtn0", SmallKey)),
        Step("tool_1", Click("GetMc0")),
        Step("41_2", Use("OpenBtn2", Screwdriver)),
        Step("41_2", Click("GetMc1")),
        Step("41_4", Use("OpenBtn0", SmallBatteries)),
        Step("41_4", Click("GetMc0")),
        Step("41_5", Use("OpenBtn0", Drumstick)),
        Step("41_5", Click("GetMc0")),
        Step("tool_0", Pass),
        Step("41_6", Use("OpenBtn0", Bell)),
        Step("41_7", Clue("Birsk_41_GameInfo1")),
        Step("41", Click("Next0")),
    ];
}
