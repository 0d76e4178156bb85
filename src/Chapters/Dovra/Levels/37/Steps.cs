using static Dovra_37;
using static Latchlight.AllStep;

static class Dovra_37_Steps
{
    public static List<RoomStep> All =>
    [
        Step("37_0", Click("GetMc0")),
        Step("37_0", Click("GetMc1")),
        Step("37_0", Click("GetMc2")),
        Step("37_1", Click("OpenBtn0")),
        Step("37_1", Click("GetMc0")),
        Step("37_1", Click("GetMc1")),
        Step("tool_0", Use("OpenBtn0", Scissors)),
        Step("37_5", Use("OpenBtn0", Food)),
        Step("37_2_0", Use("OpenBtn0", Key)),
        Step("37_2", Click("GetMc0")),
        Step("37_2", Click("GetMc1")),
        Step("tool_1", Use("OpenBtn0", Battery)),
        Step("37_1_0", Use("OpenBtn0", LiveController)),
        Step("37_1_0", Pass),
        Step("37_1_0", Click("OpenBtn0")),
        Step("37_5_0", Clue("Dovra_37_GameInfo0")),
        Step("37_5", Click("GetMc0")),
        Step("37_6_0", Click("OpenBtn0")),
        Step("37_6", Use("OpenBtn0", Magnifier)),
        Step("37_6_1", Call("DoHit", 6)),
        Step("37_3_0", Clue("Dovra_37_GameInfo1")),
        Step("37_3", Click("GetMc0")),
        Step("37_4", Use("OpenBtn0", Medal), Click("OpenBtn0")),
    ];
}
