using static Birsk_40;
using static Latchlight.AllStep;

// The fire takes five items, and only in this order.
static class Birsk_40_Steps
{
    public static List<RoomStep> All =>
    [
        Step("40_1", Click("GetMc0")),
        Step("40_2", Click("GetMc0")),
        Step("40_4_0", Use("OpenBtn0", Owl), Pass),
        Step("40_4", Click("GetMc0")),
        Step("tool_0", Pass),
        Step("tool_0", Click("OpenBtn0")),
        Step("tool_0", Click("GetMc0")),
        Step("40_0", Click("GetMc0")),
        Step("40_1", Click("GetMc1")),
        Step("40_2", Click("GetMc1")),
        Step("40_3", Click("GetMc0")),
        Step("40_5", Use("OpenBtn0", Wood), Use("OpenBtn0", Flint), Use("OpenBtn0", Pan), Use("OpenBtn0", Oil), Use("OpenBtn0", Batter), Click("GetMc0")),
        Step("40", Use("OpenBtn0", Pancake)),
    ];
}
