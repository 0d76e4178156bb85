using static Birsk_22;
using static Latchlight.AllStep;

static class Birsk_22_Steps
{
    public static List<RoomStep> All =>
    [
        Step("22_0", Click("GetMc0")),
        Step("22_1_0", Use("OpenBtn0", Discs)),
        Step("22_1_0", Pass),
        Step("22_1", Click("GetMc0")),
        Step("22_2", Click("GetMc0")),
        Step("22_2", Click("GetMc1")),
        Step("22_3", Click("OpenBtn0")),
        Step("22_3", Use("OpenBtn1", Seeds)),
        Step("22_3", Click("GetMc0")),
        Step("22_3", Click("GetMc1")),
        Step("tool_0", Click("OpenBtn0")),
        Step("tool_1", Use("OpenBtn1", Herbs)),
        Step("22_4", Use("OpenBtn0", Powder)),
        Step("22_4", Pass),
        Step("22_4", Click("GetMc0")),
        Step("22_5", Use("OpenBtn0", Drink)),
        Step("22", Click("Next0")),
    ];
}
