using static Cedrin_15;
using static Latchlight.AllStep;

static class Cedrin_15_Steps
{
    public static List<RoomStep> All =>
    [
        Step("15_0", Click("GetMc0")),
        Step("15_0", Click("GetMc1")),
        Step("15_1", Visit),
        Step("15_1", Click("GetMc0")),
        Step("15_2", Use("OpenBtn0", Disc)),
        Step("15_2_0", Pass),
        Step("15_2", Click("GetMc0")),
        Step("15_4", Visit),
        Step("15_5", Visit),
        Step("15_3_0", Clue("Cedrin_15_GameInfo4")),
        Step("15_3", Click("GetMc0")),
        Step("15_7", Visit),
        Step("15_8", Use("OpenBtn0", Coal)),
        Step("15_8", Clue("Cedrin_15_rad0"), Use("OpenBtn0", Mallet)),
        Step("15_7", Visit, Clue("Cedrin_15_pass0")),
        Step("15_8", Clue("Cedrin_15_rad1"), Use("OpenBtn0", Mallet)),
        Step("15_8", Click("OpenBtn1")),
        Step("15_6", Use("OpenBtn0", Key)),
        Step("15", Click("Next")),
    ];
}
