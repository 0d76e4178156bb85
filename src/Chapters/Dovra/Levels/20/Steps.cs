using static Dovra_20;
using static Latchlight.AllStep;

static class Dovra_20_Steps
{
    public static List<RoomStep> All =>
    [
        Step("20_0", Click("OpenBtn0"), Click("GetMc0")),
        Step("20_1", Visit),
        Step("20_1", Use("OpenBtn0", Fish)),
        Step("20_2", Use("OpenBtn0", Ball)),
        Step("20_6", Use("OpenBtn0", Plug), Pass, Click("GetMc0")),
        Step("20_3", Visit),
        Step("20_3", Click("GetMc0")),
        Step("20_4", Clue("Dovra_20_GameInfo4"), Click("GetMc0")),
        Step("20_5", Use("OpenBtn0", Brush), Click("OpenBtn1"), Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", Slider), Pass),
        Step("20", Click("Next")),
    ];
}
