using static Ambrel_41;
using static Latchlight.AllStep;

static class Ambrel_41_Steps
{
    public static List<RoomStep> All =>
    [
        Step("41_0", Click("GetMc0")),
        Step("41_1", Click("GetMc0")),
        Step("41_2", Visit),
        Step("41_3", Use("OpenBtn0", Tiles), Clue("Ambrel_41_GameInfo1"), Click("GetMc0")),
        Step("41_1", Use("OpenBtn0", Key), Click("GetMc1")),
        Step("41_4", Use("OpenBtn0", Handwheel)),
        Step("41_5", Click("GetMc0")),
        Step("41_6", Use("OpenBtn0", Hand), Pass, Click("GetMc0")),
        Step("41_5", Use("OpenBtn0", Crank), Click("GetMc0")),
        Step("41_7", Use("OpenBtn0", Edelweiss)),
        Step("41", Click("Next0")),
    ];
}
