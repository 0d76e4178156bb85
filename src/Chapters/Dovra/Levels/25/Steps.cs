using static Dovra_25;
using static Latchlight.AllStep;

static class Dovra_25_Steps
{
    public static List<RoomStep> All =>
    [
        Step("25_0", Clue("Dovra_25_GameInfo0")),
        Step("25_0", Click("GetMc0")),
        Step("25_1", Click("GetMc1")),
        Step("25_2", Use("OpenBtn0", Slide)),
        Step("25_1_0", Clue("Dovra_25_GameInfo1")),
        Step("25_1", Click("GetMc0")),
        Step("25_3", Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", Opener)),
        Step("tool_0", Click("GetMc0")),
        Step("tool_1", Use("OpenBtn0", Opener)),
        Step("25_3_0", Use("OpenBtn0", GlassPane), Pass),
        Step("25_3", Click("GetMc1")),
        Step("25_4", Use("OpenBtn0", Jug)),
        Step("25_5", Call("DoHint", 12)),
        Step("25_5", Clue("Dovra_25_GameInfo3"), Call("DoHint", 11)),
        Step("25_5", Call("DoHint", 9)),
        Step("25_5", Call("DoHint", 10)),
        Step("25_5", Clue("Dovra_25_GameInfo2"), Pass, Click("GetMc0")),
        Step("25_6", Use("OpenBtn0", SugarKey)),
        Step("25", Click("Next0")),
    ];
}
