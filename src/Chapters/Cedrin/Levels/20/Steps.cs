using static Cedrin_20;
using static Latchlight.AllStep;

static class Cedrin_20_Steps
{
    public static List<RoomStep> All =>
    [
        Step("20_1", Click("OpenBtn0")),
        Step("20_0", Visit),
        Step("20_2", Clue("Cedrin_20_rad1")),
        Step("20_3", Click("OpenBtn0")),
        Step("20_3", Click("GetMc0")),
        Step("20_3", Click("GetMc1")),
        Step("20_3_0", Clue("Cedrin_20_rad0")),
        Step("20_3", Click("GetMc2")),
        Step("20_6_0", Use("OpenBtn0", Knife), Click("GetMc0")),
        Step("20_3_1", Use("OpenBtn0", Flour), Clue("Cedrin_20_GameInfo4"), Use("OpenBtn1", Onion)),
        Step("20_3", Click("OpenBtn1")),
        Step("20_6", Use("OpenBtn1", Tongs)),
        Step("20_7", Use("OpenBtn0", IronWeight), Clue("Cedrin_20_GameInfo5"), Click("OpenBtn1")),
        Step("20_4", Click("OpenBtn0")),
        Step("20_6", Use("OpenBtn0", Matches)),
        Step("20_6_1", Use("OpenBtn0", Spoon), Click("OpenBtn1")),
        Step("20_5", Use("OpenBtn0", Key)),
        Step("20", Click("Next")),
    ];
}
