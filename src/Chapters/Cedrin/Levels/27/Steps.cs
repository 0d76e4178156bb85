using static Cedrin_27;
using static Latchlight.AllStep;

static class Cedrin_27_Steps
{
    public static List<RoomStep> All =>
    [
        Step("27_0", Click("OpenBtn0")),
        Step("27_1", Click("GetMc0")),
        Step("27_2", Use("OpenBtn0", Handle)),
        Step("27_2", Clue("Cedrin_27_GameInfo0")),
        Step("27_0", Clue("Cedrin_27_GameInfo2"), Call("TipUseWine", 0)),
        Step("27_0", Click("GetMc0")),
        Step("27_3", Click("GetMc0")),
        Step("27_4", Use("OpenBtn0", Bottle)),
        Step("27_4", Use("OpenBtn1", Pedal)),
        Step("27_4", Clue("Cedrin_27_GameInfo1")),
        Step("27_5", Pass),
        Step("27_5", Click("GetMc0")),
        Step("27_1_0", Use("OpenBtn0", Switch)),
        Step("27_1_0", Click("OpenBtn1")),
        Step("27_1_0", Click("OpenBtn2")),
        Step("27_1_0", Click("GetMc0")),
        Step("27_6", Use("OpenBtn0", Key)),
        Step("27", Click("Next0")),
    ];
}
