using static Ambrel_20;
using static Latchlight.AllStep;

static class Ambrel_20_Steps
{
    public static List<RoomStep> All =>
    [
        Step("20_0", Click("OpenBtn0"), Click("GetMc0")),
        Step("20_1", Visit),
        Step("20_3", Visit),
        Step("20_2_0", Clue("Ambrel_20_GameInfo3")),
        Step("20_2", Click("GetMc0")),
        Step("20_2", Click("GetMc1")),
        Step("20_1", Use("OpenBtn0", Corkscrew), Click("OpenBtn1")),
        Step("20_3", Use("OpenBtn0", Cork), Click("GetMc0")),
        Step("20_4", Use("OpenBtn0", Screwdriver), Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", Wheel), Click("OpenBtn0")),
        Step("20_6", Use("OpenBtn0", RacingMouse), Pass, Click("GetMc0")),
        Step("20_5", Use("OpenBtn0", Medal)),
        Step("20", Click("Next")),
    ];
}
