using static Cedrin_26;
using static Latchlight.AllStep;

static class Cedrin_26_Steps
{
    public static List<RoomStep> All =>
    [
        Step("26_0", Click("GetMc0")),
        Step("26_1", Click("GetMc0")),
        Step("26_2", Click("OpenBtn0")),
        Step("26_2", Click("OpenBtn1")),
        Step("26_2", Click("GetMc0")),
        Step("26_5", Clue("Cedrin_26_GameInfo0")),
        Step("tool_0", Click("OpenBtn0")),
        Step("tool_0", Click("GetMc0")),
        Step("26_3", Use("OpenBtn0", Sun)),
        Step("26_1", Clue("Cedrin_26_GameInfo1")),
        Step("26_1", Use("OpenBtn0", Snuffer)),
        Step("26_1", Click("GetMc1")),
        Step("26_0", Use("OpenBtn0", CleanSnuffer)),
        Step("26_0", Click("GetMc1")),
        Step("26_3_0", Use("OpenBtn0", SmallKey)),
        Step("26_3_0", Click("GetMc0")),
        Step("26_5", Use("OpenBtn1", Badge)),
        Step("26_5", Click("OpenBtn2")),
        Step("26_5", Use("OpenBtn3", Tubes)),
        Step("26_6", Pass),
        Step("26_5", Click("GetMc0")),
        Step("26_4", Use("OpenBtn0", DoorKey)),
        Step("26", Click("Next0")),
    ];
}
