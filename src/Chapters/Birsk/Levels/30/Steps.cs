using static Birsk_30;
using static Latchlight.AllStep;

static class Birsk_30_Steps
{
    public static List<RoomStep> All =>
    [
        Step("30_0", Click("GetMc0")),
        Step("30_2", Visit),
        Step("30_1", Use("OpenBtn0", Knife)),
        Step("30_1_0", Clue("Birsk_30_GameInfo0")),
        Step("30_1", Click("GetMc0")),
        Step("30_4", Use("OpenBtn0", MoonKey)),
        Step("30_3", Click("GetMc0")),
        Step("30_1_1", Use("OpenBtn0", WoodenCat), Pass),
        Step("30_1", Click("GetMc1")),
        Step("30_4", Use("OpenBtn0", SnowKey)),
        Step("30_2", Visit),
        Step("30_1_2", Clue("Birsk_30_GameInfo1")),
        Step("30_1", Click("GetMc2")),
        Step("tool_0", Use("OpenBtn0", Picture)),
        Step("30_4", Call("ShowWay", 0)),
        Step("30", Click("Next0")),
    ];
}
