using static Birsk_11;
using static Latchlight.AllStep;

static class Birsk_11_Steps
{
    public static List<RoomStep> All =>
    [
        Step("11_0", Click("GetMc0")),
        Step("11_1_0", Clue("Birsk_11_GameInfo1")),
        Step("11_1", Click("GetMc0")),
        Step("11_4", Click("GetMc0")),
        Step("11_2", Use("OpenBtn1", RoundBlock)),
        Step("11_2", Use("OpenBtn0", SquareBlock)),
        Step("11_2", Click("GetMc0")),
        Step("11_3", Use("OpenBtn0", Roller), Click("GetMc0")),
        Step("11_4", Use("OpenBtn0", Film)),
        Step("11_5_0", Clue("Birsk_11_GameInfo0")),
        Step("11_5", Click("GetMc0")),
        Step("11_6", Use("OpenBtn0", Handle)),
        Step("11", Click("Next0")),
    ];
}
