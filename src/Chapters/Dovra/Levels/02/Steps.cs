using static Dovra_02;
using static Latchlight.AllStep;

static class Dovra_02_Steps
{
    public static List<RoomStep> All =>
    [
        Step("02_0", Click("GetMc0")),
        Step("tool_0", Click("OpenBtn0")),
        Step("02_1", Visit),
        Step("02_2", Visit),
        Step("02_3", Click("OpenBtn0")),
        Step("02_3_0", Clue("Dovra_02_GameInfo3")),
        Step("02_3", Click("GetMc0")),
        Step("02_4", Use("OpenBtn0", Yeast)),
        Step("02_4", Click("GetMc0")),
        Step("tool_1", Click("OpenBtn0")),
        Step("02_0_0", Use("OpenBtn0", Van)),
        Step("02_0_0", Pass),
        Step("02_0", Click("GetMc1")),
        Step("02_5", Use("OpenBtn0", Knife)),
        Step("02_5", Click("GetMc0")),
        Step("02_6", Use("OpenBtn0", Key)),
        Step("02", Click("Next0")),
    ];
}
