using static Latchlight.AllStep;

// The level's clue keys are written with 07.
static class Cedrin_7_Steps
{
    public static List<RoomStep> All =>
    [
        Step("7_0", Click("GetMc0")),
        Step("7_0", Click("GetMc1")),
        Step("7_1", Use("OpenBtn0", Cedrin_7.Pliers)),
        Step("7_1", Click("GetMc0")),
        Step("7_1_0", Visit),
        Step("7_2", Use("OpenBtn0", Cedrin_7.Tape)),
        Step("7_5_0", Use("OpenBtn0", Cedrin_7.Screwdriver)),
        Step("7_5_0", Click("GetMc0")),
        Step("7_0_0", Clue("Cedrin_07_GameInfo0")),
        Step("7_0", Click("GetMc3")),
        Step("7_3", Use("OpenBtn1", Cedrin_7.Crank)),
        Step("7_3", Click("GetMc0")),
        Step("7_4", Use("OpenBtn0", Cedrin_7.Lightning)),
        Step("7_4", Pass),
        Step("7_5_1", Pass),
        Step("7_5", Click("GetMc0")),
        Step("7_6", Use("OpenBtn0", Cedrin_7.Pass)),
        Step("7", Click("Next0")),
    ];
}
