using static Cedrin_9;
using static Latchlight.AllStep;

static class Cedrin_9_Steps
{
    public static List<RoomStep> All =>
    [
        Step("9_0", Click("GetMc0")),
        Step("9_1", Use("OpenBtn0", Scissors)),
        Step("9_1", Click("GetMc0")),
        Step("9_2", Click("GetMc1")),
        Step("9_4", Use("OpenBtn0", Piece), Pass, Click("GetMc0")),
        Step("9_0", Use("OpenBtn1", Pliers)),
        Step("9_0", Click("GetMc1")),
        Step("9_3", Use("OpenBtn0", Hammer)),
        Step("9_3_0", Pass),
        Step("9_3", Clue("Cedrin_9_GameInfo2"), Clue("Cedrin_9_GameInfo1")),
        Step("9_3", Click("GetMc0")),
        Step("9_5", Use("OpenBtn0", Handle)),
        Step("9_5", Click("OpenBtn1")),
        Step("9_5", Click("OpenBtn2")),
        Step("9_5", Click("OpenBtn3")),
        Step("9_2_0", Clue("Cedrin_9_GameInfo0")),
        Step("9_2", Click("GetMc0")),
        Step("9_6", Use("OpenBtn0", PaperClip)),
        Step("9_6", Click("GetMc0")),
        Step("9_7", Use("OpenBtn0", Comb)),
        Step("9", Click("Next0")),
    ];
}
