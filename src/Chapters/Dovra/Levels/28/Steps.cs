using static Dovra_28;
using static Latchlight.AllStep;

static class Dovra_28_Steps
{
    public static List<RoomStep> All =>
    [
        Step("28_0", Click("GetMc0")),
        Step("28_0", Click("GetMc1")),
        Step("28_1", Click("GetMc0")),
        Step("28_1", Click("GetMc1")),
        Step("28_2", Use("OpenBtn0", Plug)),
        Step("28_2", Use("OpenBtn1", Bulb)),
        Step("28_5", Click("GetMc0")),
        Step("28_5", Use("OpenBtn0", Crank)),
        Step("28_5", Pass),
        Step("28_5", Click("GetMc1")),
        Step("28_3", Use(null, 4)), // finished by the view itself once the player has the brush
        Step("28_3", Pass),
        Step("28_4", Use(null, 4)), // the same here
        Step("28_4", Pass),
        Step("28_0_0", Use("OpenBtn0", SunTin)),
        Step("28_0_0", Use("OpenBtn1", MoonTin)),
        Step("28", Click("Next0")),
    ];
}
