using static Ambrel_30;
using static Latchlight.AllStep;

static class Ambrel_30_Steps
{
    public static List<RoomStep> All =>
    [
        Step("30_1", Click("GetMc0")),
        Step("30_2", Use("OpenBtn0", Duster)),
        Step("30_0", Visit),
        Step("30_3_0", Clue("Ambrel_30_GameInfo2")),
        Step("30_3", Click("GetMc0")),
        Step("30_4", Use("OpenBtn0", Key), Click("GetMc0")),
        Step("30_6", Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", Saw)),
        Step("30_5", Use("OpenBtn0", Handle), Click("GetMc0")),
        Step("30_6_0", Use("OpenBtn0", Hand), Pass, Click("OpenBtn1")),
        Step("30_6", Use("OpenBtn0", Beaver)),
        Step("30_7", Use("OpenBtn0", Beaver)),
        Step("30", Click("Next0")),
    ];
}
