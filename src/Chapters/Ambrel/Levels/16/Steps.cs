using static Ambrel_16;
using static Latchlight.AllStep;

static class Ambrel_16_Steps
{
    public static List<RoomStep> All =>
    [
        Step("16_0", Click("GetMc0")),
        Step("16_2", Click("GetMc0")),
        Step("16_1", Use("OpenBtn0", Crowbar), Click("OpenBtn1")),
        Step("tool_1", Use("OpenBtn0", Head), Click("OpenBtn0")),
        Step("16_3_0", Use("OpenBtn0", Hammer), Click("OpenBtn0")),
        Step("tool_0", Use("OpenBtn0", Hook), Click("OpenBtn0")),
        Step("16_4", Use("OpenBtn0", ClimbingRope), Click("OpenBtn1")),
        Step("16_5", Click("GetMc0")),
        Step("16_7", Use("OpenBtn0", Funnel), Pass, Click("GetMc0")),
        Step("16_6", Use("OpenBtn0", WindingKey), Click("GetMc0")),
        Step("16_1", Use("OpenBtn0", Crystal), Clue("Ambrel_16_GameInfo0"), Click("GetMc0")),
        Step("16_3_1", Use("OpenBtn0", Marble)),
        Step("16_3", Click("Next")),
    ];
}
