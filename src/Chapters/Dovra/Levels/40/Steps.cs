using static Dovra_40;
using static Latchlight.AllStep;

static class Dovra_40_Steps
{
    public static List<RoomStep> All =>
    [
        Step("40_3", Click("GetMc1")),
        Step("40_0", Click("OpenBtn0"), Click("OpenBtn2"), Click("OpenBtn3")),
        Step("40_0", Clue("Dovra_40_GameInfo3")),
        Step("40_1", Click("GetMc1")),
        Step("40_1_0", Clue("Dovra_40_GameInfo1")),
        Step("40_1", Click("GetMc0")),
        Step("40_2_0", Use("OpenBtn0", Card)),
        Step("40_2", Click("GetMc0")),
        Step("40_2_0", Click("OpenBtn1")),
        Step("40_4", Use("OpenBtn0", Bowl)),
        Step("40_4", Pass),
        Step("40_4", Click("GetMc0")),
        Step("40_3", Use("OpenBtn0", Fish), Click("GetMc0")),
        Step("40_2_0", Click("OpenBtn2")),
        Step("40_5", Use("OpenBtn0", Battery)),
        Step("40_5", Pass),
        Step("40_5", Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", OtherHalf)),
        Step("40_2_0", Clue("Dovra_40_GameInfo0")),
        Step("40", Click("Next0")),
    ];
}
