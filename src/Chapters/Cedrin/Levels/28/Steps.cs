using static Cedrin_28;
using static Latchlight.AllStep;

static class Cedrin_28_Steps
{
    public static List<RoomStep> All =>
    [
        Step("28_0", Click("GetMc0")),
        Step("28_0", Click("GetMc1")),
        Step("28_1_0", Use("OpenBtn0", Horn)),
        Step("28_1", Click("OpenBtn0"), Click("GetMc0")),
        Step("28_1", Click("GetMc1")),
        Step("28_2", Click("OpenBtn0"), Click("GetMc0")),
        Step("28_3", Click("GetMc0")),
        Step("28_3", Use("OpenBtn0", Candle)),
        Step("28_3", Use("OpenBtn1", Picture)),
        Step("28_4", Use("OpenBtn0", Forks), Pass, Click("GetMc0")),
        Step("28_5", Click("GetMc1")),
        Step("tool_0", Clue("Cedrin_28_GameInfo4"), Clue("Cedrin_28_GameInfo4"), Click("GetMc0")),
        Step("28_6", Use("OpenBtn0", Stops), Pass),
        Step("28_5_0", Clue("Cedrin_28_GameInfo0")),
        Step("28_5", Click("GetMc0")),
        Step("28_7", Use("OpenBtn0", Key)),
        Step("28", Click("Next0")),
    ];
}
