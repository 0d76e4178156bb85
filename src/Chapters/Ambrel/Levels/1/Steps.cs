using static Ambrel_1;
using static Latchlight.AllStep;

static class Ambrel_1_Steps
{
    public static List<RoomStep> All =>
    [
        Step("1_0", Click("GetMc0")),
        Step("1_1", Use("OpenBtn0", Scissors), Click("GetMc0")),
        Step("1_4", Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", Battery)),
        Step("1_3", Use("OpenBtn0", PoweredRemote)),
        Step("1_2", Visit),
        Step("1_5", Visit),
        Step("1_6_0", Clue("Ambrel_1_GameInfo7")),
        Step("1_6", Click("GetMc0")),
        Step("1_7", Use("OpenBtn0", Card)),
        Step("1", Click("Next")),
    ];
}
