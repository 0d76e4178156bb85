using static Latchlight.AllStep;

static class Ambrel_46_Steps
{
    public static List<RoomStep> All =>
    [
        Step("46_0", Click("GetMc0")),
        Step("46_4", Click("GetMc0")),
        Step("tool_0", Click("OpenBtn0")),
        Step("46_1", Use("OpenBtn0", Ambrel_46.Bottle), Click("OpenBtn1")),
        Step("46_1_0", Visit), // finished by a press on OpenBtn0
        Step("46_6_0", Clue("Ambrel_46_GameInfo2")),
        Step("46_6", Click("GetMc0")),
        Step("46_5", Click("OpenBtn0")),
        Step("46_5_0", Clue("Ambrel_46_GameInfo3"), Pass),
        Step("46_3", Visit),
        Step("tool_1", Click("OpenBtn0"), Clue("Ambrel_46_GameInfo6"), Click("OpenBtn1")),
        Step("46_8", Use("OpenBtn0", Ambrel_46.LightStone), Pass),
        Step("46_7", Clue("Ambrel_46_GameInfo7")),
        Step("46", Click("Next")),
    ];
}
