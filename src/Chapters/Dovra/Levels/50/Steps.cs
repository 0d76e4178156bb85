using static Dovra_50;
using static Latchlight.AllStep;

static class Dovra_50_Steps
{
    public static List<RoomStep> All =>
    [
        Step("50_0", Click("GetMc0")),
        Step("50_1", Use("OpenBtn0", Handle)),
        Step("50_1", Click("GetMc0")),
        Step("50_1", Click("GetMc1")),
        Step("50_2", Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", Opener)),
        Step("50_0", Use("OpenBtn0", OpenTin)),
        Step("50_0", Click("GetMc1")),
        Step("50_4", Use("OpenBtn0", Key)),
        Step("50_4", Click("GetMc0")),
        Step("50_5", Use("OpenBtn0", Knife)),
        Step("50_5", Click("GetMc0")),
        Step("50_7", Use("OpenBtn0", Knob)),
        Step("50_3", Visit),
        Step("50_7_0", Clue("Dovra_50_GameInfo0")),
        Step("50_7", Click("GetMc0")),
        Step("50_2_0", Use("OpenBtn0", Slip)),
        Step("50_2_0", Pass),
        Step("50_2", Click("GetMc1")),
        Step("50_6", Use("OpenBtn0", Strainer)),
        Step("50_8", Use("OpenBtn0", Medals)),
        Step("50_8", Pass),
        Step("50", Click("Next0")),
    ];
}
