using static Dovra_19;
using static Latchlight.AllStep;

static class Dovra_19_Steps
{
    public static List<RoomStep> All =>
    [
        Step("19_0", Click("OpenBtn0")),
        Step("19_0", Click("GetMc0")),
        Step("19_3_0", Clue("Dovra_19_GameInfo4")),
        Step("19_3", Click("GetMc0")),
        Step("19_1", Visit),
        Step("19_2", Click("OpenBtn0")),
        Step("19_2", Click("OpenBtn1")),
        Step("19_2", Click("OpenBtn2")),
        Step("19_2_0", Clue("Dovra_19_GameInfo0")),
        Step("19_2_0", Clue("Dovra_19_GameInfo1")),
        Step("19_2_0", Clue("Dovra_19_GameInfo2")),
        Step("19_4", Click("GetMc0")),
        Step("19_4", Use("OpenBtn0", Snippets)),
        Step("19_4", Pass),
        Step("19_4", Use("OpenBtn1", Dots)),
        Step("19_4", Use("OpenBtn2", Checks)),
        Step("19_4", Use("OpenBtn3", Stripes)),
        Step("19_5", Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", Scissors)),
        Step("tool_1", Use("OpenBtn0", Scissors)),
        Step("tool_2", Use("OpenBtn0", Scissors)),
        Step("19_5", Use("OpenBtn0", Spool)),
        Step("19_5", Pass),
        Step("19_5", Use("OpenBtn1", CutNeck)),
        Step("19_5", Use("OpenBtn1", CutBody)),
        Step("19_5", Use("OpenBtn1", CutLeg)),
        Step("19_5", Click("GetMc1")),
        Step("19_0", Use("OpenBtn1", Suit)),
        Step("19_0", Click("GetMc1")),
        Step("19_6", Use("OpenBtn0", Key)),
        Step("19", Click("Next0")),
    ];
}
