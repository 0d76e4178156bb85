using static Latchlight.AllStep;

// What the player does, step by step.
static class Birsk_22_Steps
{
    public static readonly List<RoomStep> All =
    [
        Step("22_0", Click("GetMc0")),
        Step("22_1_0", Use("OpenBtn0", 3)),
        Step("22_1_0", Pass),
        Step("22_1", Click("GetMc0")),
        Step("22_2", Click("GetMc0")),
        Step("22_2", Click("GetMc1")),
        Step("22_3", Click("OpenBtn0")),
        Step("22_3", Use("OpenBtn1", 9)),
        Step("22_3", Click("GetMc0")),
        Step("22_3", Click("GetMc1")),
        Step("tool_0", Click("OpenBtn0")),
        Step("tool_1", Use("OpenBtn1", 4)),
        Step("22_4", Use("OpenBtn0", 8)),
        Step("22_4", Pass),
        Step("22_4", Click("GetMc0")),
        Step("22_5", Use("OpenBtn0", 2)),
        Step("22", Click("Next0")),
    ];
}
