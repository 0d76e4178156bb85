using static Elmaq_33;
using static Latchlight.AllStep;

static class Elmaq_33_Steps
{
    public static List<RoomStep> All =>
    [
        Step("33_4", Click("OpenBtn0")),
        Step("33_0", Click("GetMc0")),
        Step("33_2", Click("GetMc0")),
        Step("33_5_0", Use("OpenBtn0", Hoops)),
        Step("33_5_0", Pass),
        Step("33_5", Click("GetMc0")),
        Step("33_2_0", Use("OpenBtn0", Tile)),
        Step("33_2_0", Pass),
        Step("33_2", Click("GetMc1")),
        Step("tool_0", Click("OpenBtn0")),
        Step("33_1", Click("OpenBtn0")),
        Step("33_3", Use("OpenBtn0", Crank)),
        Step("33_3_0", Clue("Elmaq_33_GameInfo0")),
        Step("33_3_0", Click("GetMc0")),
        Step("33_6", Use("OpenBtn0", Candle)),
        Step("33_6", Use("OpenBtn1", Matches)),
        Step("33_6_0", Clue("Elmaq_33_GameInfo1")),
        Step("33_6", Click("GetMc0")),
        Step("33_7", Use("OpenBtn0", DoorKey)),
        Step("33", Click("Next0")),
    ];
}
