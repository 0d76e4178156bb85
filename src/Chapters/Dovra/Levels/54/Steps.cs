using static Dovra_54;
using static Latchlight.AllStep;

static class Dovra_54_Steps
{
    public static List<RoomStep> All =>
    [
        Step("54", Call("DoHit", 0)),
        Step("54_0", Click("OpenBtn0")),
        Step("54_0", Click("GetMc0")),
        Step("54_10", Clue("Dovra_54_GamePass1_2")),
        Step("54_10", Click("GetMc0")),
        Step("tool_1", Use("OpenBtn0", Knife)),
        Step("tool_1", Click("GetMc0")),
        Step("54_4", Clue("Dovra_54_GamePass1_1")),
        Step("54_1", Click("OpenBtn0")),
        Step("54_2", Use("OpenBtn0", ChestKey)),
        Step("54_2", Click("GetMc0")),
        Step("54_3_0", Clue("Dovra_54_GameInfo0")),
        Step("54_3", Click("GetMc0")),
        Step("54_2", Use("OpenBtn1", Seed)),
        Step("54_2", Use("OpenBtn2", PlantFood)),
        Step("54_8", Use("OpenBtn0", PlantFood)),
        Step("54_8", Click("GetMc0")),
        Step("54_11", Use("OpenBtn0", Orange)),
        Step("54_11", Click("GetMc0")),
        Step("54_11_0", Clue("Dovra_54_GameInfo2")),
        Step("54_11", Click("GetMc1")),
        Step("tool_0", Use("OpenBtn0", MouseKey)),
        Step("54_9_0", Use("OpenBtn0", LampPane), Pass),
        Step("54_9", Click("GetMc0")),
        Step("54_5_0", Clue("Dovra_54_GameInfo1")),
        Step("54_5", Click("GetMc0")),
        Step("54_7_0", Use("OpenBtn0", Windows), Pass),
        Step("54", Click("Next0")),
    ];
}
