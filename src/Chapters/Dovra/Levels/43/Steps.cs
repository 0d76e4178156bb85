using static Dovra_43;
using static Latchlight.AllStep;

static class Dovra_43_Steps
{
    public static List<RoomStep> All =>
    [
        Step("43", Click("OpenBtn1")),
        Step("43", Click("OpenBtn2")),
        Step("43_4", Click("GetMc0")),
        Step("43_1", Use("OpenBtn0", Key)),
        Step("43_1", Click("GetMc0")),
        Step("43_1", Click("GetMc1")),
        Step("tool_0", Clue("Dovra_43_GameInfo4"), Call("DoHit", 1)),
        Step("tool_0", Call("DoHit", 2)),
        Step("tool_0", Call("DoHit", 3)),
        Step("43", Clue("Dovra_43_GameInfo1"), Call("DoHit", 6)),
        Step("43_6", Clue("Dovra_43_GameInfo1")),
        Step("43_0", Click("OpenBtn0")),
        Step("43_0", Click("GetMc0")),
        Step("43_3", Use("OpenBtn0", Block)),
        Step("43_3_0", Use("OpenBtn0", Worm), Pass),
        Step("43_3", Click("GetMc0")),
        Step("43_4", Use("OpenBtn0", Ball), Clue("Dovra_43_GameInfo0")),
        Step("43_4_0", Clue("Dovra_43_GameInfo3")),
        Step("43_2_0", Click("GetMc0")),
        Step("tool_1", Click("OpenBtn0")),
        Step("43_5", Clue("Dovra_43_GameInfo2"), Call("DoHit", 6)),
        Step("43", Click("Next0")),
    ];
}
