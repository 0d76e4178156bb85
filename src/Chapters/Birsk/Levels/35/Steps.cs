using static Birsk_35;
using static Latchlight.AllStep;

static class Birsk_35_Steps
{
    public static List<RoomStep> All =>
    [
        Step("35_0", Click("GetMc0")),
        Step("35_1", Click("GetMc0")),
        Step("35_2", Click("GetMc1")),
        Step("tool_0", Use("OpenBtn0", Bandage)),
        Step("35_3", Click("GetMc0")),
        Step("35_3", Use("OpenBtn0", Flint)),
        Step("35_3", Use("OpenBtn0", WrappedArrow)),
        Step("35_4", Use("OpenBtn0", Bow)),
        Step("35_4", Use("OpenBtn1", FireArrow)),
        Step("35_1_0", Clue("Birsk_35_GameInfo0")),
        Step("35_1", Click("GetMc1")),
        Step("35_5", Use("OpenBtn0", Pliers)),
        Step("35_5", Click("GetMc0")),
        Step("35_6_0", Use("OpenBtn0", Tooth)),
        Step("35_6_0", Pass),
        Step("35_6", Click("Next0")),
    ];
}
