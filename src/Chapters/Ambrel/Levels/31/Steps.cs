using static Ambrel_31;
using static Latchlight.AllStep;

static class Ambrel_31_Steps
{
    public static List<RoomStep> All =>
    [
        Step("31_0", Click("GetMc0")),
        Step("31_1", Click("GetMc0")),
        Step("31_2_0", Clue("Ambrel_31_GameInfo2")),
        Step("31_2", Click("GetMc0")),
        Step("31_2", Click("GetMc1")),
        Step("tool_1", Use("OpenBtn0", Head)),
        Step("31_3", Use("OpenBtn0", Hammer)),
        Step("31_3", Click("GetMc0")),
        Step("31_4_0", Use("OpenBtn0", Lever)),
        Step("31_4", Click("GetMc0")),
        Step("tool_2", Pass),
        Step("31_3_0", Clue("Ambrel_31_GameInfo3")),
        Step("31_3", Click("GetMc1")),
        Step("31_5_0", Use("OpenBtn0", Coin)),
        Step("31_5_1", Pass),
        Step("31_5_2", Click("GetMc0")),
        Step("31_6", Use("OpenBtn0", Ball)),
        Step("31_7_0", Clue("Ambrel_31_GameInfo1")),
        Step("31", Click("Next")),
    ];
}
