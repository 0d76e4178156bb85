using static Dovra_41;
using static Latchlight.AllStep;

static class Dovra_41_Steps
{
    public static List<RoomStep> All =>
    [
        Step("41", Click("GetMc0")),
        Step("41_1", Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", Needle)),
        Step("41_4", Click("GetMc0")),
        Step("41_2", Use("OpenBtn0", Heart)),
        Step("41_2", Use("OpenBtn1", ThreadedNeedle)),
        Step("41_2", Click("GetMc0")),
        Step("41_3_0", Clue("Dovra_41_GameInfo0")),
        Step("41_3", Click("GetMc0")),
        Step("41_3_1", Use("OpenBtn0", Key)),
        Step("41_3", Click("GetMc1")),
        Step("41_5", Use("OpenBtn0", Token)),
        Step("41_5", Pass),
        Step("41_5", Click("GetMc0")),
        Step("41_0", Use("OpenBtn0", Scissors)),
        Step("41_4", Use("OpenBtn1", Arm)),
        Step("41_4", Use("OpenBtn2", Eyes)),
        Step("41", Click("Next0")),
    ];
}
