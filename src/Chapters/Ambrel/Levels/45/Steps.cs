using static Ambrel_45;
using static Latchlight.AllStep;

static class Ambrel_45_Steps
{
    public static List<RoomStep> All =>
    [
        Step("45_0", Click("GetMc0")),
        Step("45_0", Click("GetMc1")),
        Step("45_1", Use("OpenBtn0", WindKey)),
        Step("45_2_0", Clue("Ambrel_45_GameInfo0")),
        Step("45_2", Click("GetMc0")),
        Step("45_3", Use("OpenBtn0", Horseshoe), Click("OpenBtn1")),
        Step("45_4", Clue("Ambrel_45_GameInfo1")),
        Step("45_8", Pass, Click("GetMc0")),
        Step("45_5", Use("OpenBtn0", Bulbs)),
        Step("45_5_0", Pass),
        Step("45_6", Clue("Ambrel_45_GameInfo2"), Click("GetMc0")),
        Step("45_7", Use("OpenBtn0", Badge)),
        Step("45", Click("Next")),
    ];
}
