using static Dovra_32;
using static Latchlight.AllStep;

static class Dovra_32_Steps
{
    public static List<RoomStep> All =>
    [
        Step("32_0", Click("GetMc0")),
        Step("32_0", Click("GetMc1")),
        Step("32_1", Use("OpenBtn0", Scissors)),
        Step("32_1", Click("OpenBtn1")),
        Step("32_1", Click("GetMc0")),
        Step("32_3", Use("OpenBtn0", Seeds)),
        Step("32_3", Click("GetMc0")),
        Step("32_4_0", Use("OpenBtn0", Sweet)),
        Step("32_4", Click("GetMc0")),
        Step("32_4", Click("GetMc1")),
        Step("32_1_0", Use("OpenBtn0", Note)),
        Step("32_1", Click("GetMc1")),
        Step("32_2", Use("OpenBtn0", LongHand)),
        Step("tool_0", Click("OpenBtn1")),
        Step("32_2_0", Clue("Dovra_32_GameInfo1")),
        Step("32_2", Click("GetMc0")),
        Step("32_6", Clue("Dovra_32_GameInfo0")),
        Step("32_7", Use("OpenBtn0", Arm)),
        Step("32_7", Pass),
        Step("32_8", Click("GetMc0")),
        Step("32_5", Use("OpenBtn0", Key)),
        Step("32", Click("Next")),
    ];
}
