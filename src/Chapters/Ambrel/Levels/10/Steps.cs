using static Ambrel_10;
using static Latchlight.AllStep;

static class Ambrel_10_Steps
{
    public static List<RoomStep> All =>
    [
        Step("10_0", Click("GetMc0")),
        Step("10_1", Click("GetMc0")),
        Step("10_1_0", Pass),
        Step("10_2", Use("OpenBtn0", Plates), Clue("tips02")),
        Step("10_2", Click("GetMc0")),
        Step("10_3", Use("OpenBtn0", Ball)),
        Step("10_3_0", Pass),
        Step("10_4", Click("GetMc0")),
        Step("tool_1", Click("GetMc0"), Clue("tips01"), Click("GetMc0")),
        Step("10_5", Use("OpenBtn0", Chick)),
        Step("10_5_0", Clue("tips05")),
        Step("10_5", Click("GetMc0")),
        Step("10_6", Use("OpenBtn0", Heart)),
        Step("10_4_0", Clue("tips06")),
        Step("10_4", Click("GetMc1")),
        Step("10_7", Use("OpenBtn0", Handle)),
        Step("10", Click("Next")),
    ];
}
