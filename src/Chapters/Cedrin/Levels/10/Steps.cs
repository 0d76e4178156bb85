using static Cedrin_10;
using static Latchlight.AllStep;

static class Cedrin_10_Steps
{
    public static List<RoomStep> All =>
    [
        Step("10_0", Click("GetMc0")),
        Step("10_1", Use("OpenBtn0", Banana)),
        Step("10_1", Click("GetMc0")),
        Step("10_1_0", Visit),
        Step("10_1_1", Clue("Cedrin_10_GameInfo1")),
        Step("10_1", Click("GetMc1")),
        Step("10_0", Use("OpenBtn0", Key)),
        Step("10_0", Click("GetMc1")),
        Step("10_2_0", Use("OpenBtn0", Peacock)),
        Step("10_2_0", Pass),
        Step("10_2", Click("GetMc0")),
        Step("10_3", Pass),
        Step("10_3", Click("GetMc0")),
        Step("10_2_1", Clue("Cedrin_10_GameInfo0")),
        Step("10_2", Click("GetMc1")),
        Step("10_2_2", Use("OpenBtn0", Disc)),
        Step("10_2_2", Pass),
        Step("10_2", Click("GetMc2")),
        Step("10_4", Use("OpenBtn0", Crook)),
        Step("10_4", Click("GetMc0")),
        Step("10_5", Use("OpenBtn0", Rung)),
        Step("10_5", Use("OpenBtn1", Nail)),
        Step("10_5", Use("OpenBtn2", Hammer)),
        Step("10_5", Click("Next0")),
        Step("10", Click("Next0")),
    ];
}
