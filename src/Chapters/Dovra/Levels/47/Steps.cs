using static Dovra_47;
using static Latchlight.AllStep;

static class Dovra_47_Steps
{
    public static List<RoomStep> All =>
    [
        Step("47_0", Click("OpenBtn0"), Click("GetMc0")),
        Step("47_1_0", Use("OpenBtn0", TapHandle)),
        Step("47_1", Click("GetMc0")),
        Step("47_2", Click("GetMc1")),
        Step("tool_1", Use("OpenBtn0", Corkscrew)),
        Step("47_3", Visit),
        Step("47_4_0", Clue("Dovra_47_GameInfo0")),
        Step("47_4", Click("GetMc0")),
        Step("47_4", Click("GetMc1")),
        Step("47_2", Use("OpenBtn0", Wrench), Click("GetMc0")),
        Step("47_5", Use("OpenBtn0", Crank)),
        Step("47_5_0", Pass),
        Step("47_5", Click("GetMc0")),
        Step("47_8_0", Use("OpenBtn0", SmallBall)),
        Step("47_8_0", Pass),
        Step("47_8", Click("GetMc0")),
        Step("47_6", Visit),
        Step("47_7_0", Clue("Dovra_47_GameInfo1")),
        Step("47_7", Click("GetMc0")),
        Step("47_9", Use("OpenBtn0", WoodBall)),
        Step("47_9", Use("OpenBtn0", GlassBall)),
        Step("47", Click("Next0")),
    ];
}
