using static Ambrel_50;
using static Latchlight.AllStep;

static class Ambrel_50_Steps
{
    public static List<RoomStep> All =>
    [
        Step("50_0_0", Pass),
        Step("50_0", Click("GetMc0")),
        Step("50_1", Use("OpenBtn0", Magnifier)),
        Step("50_2_0", Clue("Ambrel_50_GameInfo0")),
        Step("50_2", Click("GetMc0")),
        Step("50_2", Click("GetMc1")),
        Step("50_3_0", Use("OpenBtn0", Marble), Pass),
        Step("50_3", Click("OpenBtn0")),
        Step("50_3", Click("OpenBtn1")),
        Step("50_4", Use("OpenBtn0", HeartKey)),
        Step("50_4_0", Visit),
        Step("tool_0", Click("OpenBtn0")),
        Step("50_5", Use("OpenBtn0", RoundKey)),
        Step("50_5_0", Clue("Ambrel_50_GameInfo3")),
        Step("50_5", Click("GetMc0")),
        Step("50_6", Use("OpenBtn0", Handle)),
        Step("50", Click("Next")),
    ];
}
