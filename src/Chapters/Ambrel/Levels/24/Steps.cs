using static Ambrel_24;
using static Latchlight.AllStep;

static class Ambrel_24_Steps
{
    public static List<RoomStep> All =>
    [
        Step("24_0", Click("GetMc0")),
        Step("24_1", Click("GetMc0")),
        Step("24_2_1", Use("OpenBtn0", Badge), Pass),
        Step("24_2_0_0", Clue("Ambrel_24_GameInfo1")),
        Step("24_2_0", Click("GetMc1")),
        Step("24_2_0", Click("GetMc2")),
        Step("24_4", Use("OpenBtn0", Key), Click("GetMc0")),
        Step("24_5", Use("OpenBtn0", NightLight)),
        Step("24_5", Click("GetMc0")),
        Step("24_5", Click("GetMc1")),
        Step("tool_0", Clue("Ambrel_24_GameInfo2"), Click("GetMc0")),
        Step("24_1", Use("OpenBtn0", Button)),
        Step("24_1", Click("GetMc1")),
        Step("24_1", Click("GetMc2")),
        Step("24_3", Use("OpenBtn0", LibraryCard), Use("OpenBtn1", Book), Click("GetMc0")),
        Step("24_2_0", Click("GetMc0")),
        Step("24_4_0", Clue("Ambrel_24_GameInfo3"), Clue("Ambrel_24_GameInfo4")),
        Step("24_6", Use("OpenBtn0", NightPass)),
        Step("24", Click("Next")),
    ];
}
