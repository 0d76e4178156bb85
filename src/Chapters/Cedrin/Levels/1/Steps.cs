using static Cedrin_1;
using static Latchlight.AllStep;

static class Cedrin_1_Steps
{
    public static List<RoomStep> All =>
    [
        Step("1_0", Click("GetMc0")),
        Step("1_1", Click("GetMc0")),
        Step("1_1", Click("GetMc1")),
        Step("1_4_3", Use("OpenBtn0", Badge), Pass),
        Step("1_4", Click("OpenBtn0"), Use("OpenBtn1", Ring)),
        Step("1_4_1", Visit),
        Step("1_4_0", Use("OpenBtn0", SmallKey)),
        Step("1_2", Visit),
        Step("1_3_0", Clue("Cedrin_1_GameInfo2")),
        Step("1_3", Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", Flower)),
        Step("1_1", Use("OpenBtn0", Potion)),
        Step("1_4_2", Clue("Cedrin_1_GameInfo3")),
        Step("1_4", Click("GetMc1")),
        Step("1_5", Use("OpenBtn0", BookKey)),
        Step("1", Click("Next")),
    ];
}
