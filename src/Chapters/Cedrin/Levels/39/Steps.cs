using static Cedrin_39;
using static Latchlight.AllStep;

static class Cedrin_39_Steps
{
    public static List<RoomStep> All =>
    [
        Step("39_0", Click("GetMc0")),
        Step("39_1", Click("GetMc0")),
        Step("39_3", Click("OpenBtn0"), Click("GetMc0")),
        Step("39_3", Click("GetMc1")),
        Step("39_2", Use("OpenBtn0", Scissors), Click("GetMc0")),
        Step("39_4", Clue("Cedrin_39_GameInfo1")),
        Step("39_4", Click("GetMc0")),
        Step("39_4", Click("GetMc1")),
        Step("39_4", Click("GetMc2")),
        Step("39_4", Click("GetMc3")),
        Step("39_5", Click("OpenBtn0"), Click("GetMc0")),
        Step("39_5", Use("OpenBtn1", Crank)),
        Step("39_5_0", Click("GetMc0")),
        Step("39_7", Visit),
        Step("39_6", Use("OpenBtn0", OilCan)),
        Step("39_6_0", Clue("Cedrin_39_GameInfo0")),
        Step("39_6", Click("OpenBtn1")),
        Step("39_8", Use("OpenBtn0", LongFeather)),
        Step("39_8", Use("OpenBtn0", RoundFeather)),
        Step("39_8", Use("OpenBtn0", ForkedFeather)),
        Step("39_8", Use("OpenBtn0", CurledFeather)),
        Step("39_8", Use("OpenBtn0", PointedFeather)),
        Step("39_8", Clue("Cedrin_39_GameInfo3"), Click("GetMc0")),
        Step("39_5_0", Use("OpenBtn0", Wings)),
        Step("39_5_0", Use("OpenBtn0", Neck)),
        Step("39_5_0", Clue("Cedrin_39_GameInfo2")),
        Step("39_5_0", Click("OpenBtn1")),
    ];
}
