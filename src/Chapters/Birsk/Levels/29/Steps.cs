using static Birsk_29;
using static Latchlight.AllStep;

static class Birsk_29_Steps
{
    public static List<RoomStep> All =>
    [
        Step("29_0", Click("GetMc0")),
        Step("29_0", Click("GetMc1")),
        Step("29_1", Use("OpenBtn0", Knob)),
        Step("29_1", Pass),
        Step("29_2_0", Visit),
        Step("29_3_0", Clue("Birsk_29_GameInfo0")),
        Step("29_3", Click("GetMc0")),
        Step("29_3", Click("GetMc1")),
        Step("29_4", Use("OpenBtn0", GlassEye)),
        Step("29_5", Click("GetMc0")),
        Step("tool_0", Pass),
        Step("29_5", Use("OpenBtn0", Brush)),
        Step("29_6", Use("OpenBtn0", Seal)),
        Step("29_6", Click("Next0")),
    ];
}
