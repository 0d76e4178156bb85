using static Cedrin_21;
using static Latchlight.AllStep;

static class Cedrin_21_Steps
{
    public static List<RoomStep> All =>
    [
        Step("21_0", Click("OpenBtn0")),
        Step("21_0", Click("GetMc0")),
        Step("21_1", Click("GetMc0")),
        Step("21_1", Click("GetMc1")),
        Step("21_3", Visit),
        Step("21_2", Clue("Cedrin_21_GameInfo2")),
        Step("21_2", Click("GetMc0")),
        Step("21_3", Use("OpenBtn0", SmallKey)),
        Step("21_3", Click("GetMc0")),
        Step("21_4_0", Use("OpenBtn0", Stones)),
        Step("21_4_0", Pass),
        Step("21_4", Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", Fir)),
        Step("tool_0", Use("OpenBtn1", WindingKey)),
        Step("21_0", Clue("Cedrin_21_GameInfo0"), Visit),
        Step("21_5", Clue("Cedrin_21_GameInfo1")),
        Step("21_5", Click("GetMc0")),
        Step("21_6", Use("OpenBtn0", GateKey)),
        Step("21", Click("Next0")),
    ];
}
