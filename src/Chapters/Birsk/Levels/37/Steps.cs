using static Birsk_37;
using static Latchlight.AllStep;

static class Birsk_37_Steps
{
    public static List<RoomStep> All =>
    [
        Step("37_0", Visit),
        Step("37_1", Click("GetMc0")),
        Step("37_1_0", Clue("Birsk_37_GameInfo0")),
        Step("37_1_1", Click("OpenBtn0")),
        Step("37_2", Click("GetMc0")),
        Step("37_3", Use("OpenBtn0", LetterOpener), Click("GetMc0")),
        Step("37_3", Use("OpenBtn1", Scissors), Click("OpenBtn2")),
        Step("37_4_0", Use("OpenBtn0", BoxKey)),
        Step("37_4", Click("GetMc0")),
        Step("37_6", Use("OpenBtn0", Scraps), Pass),
        Step("37_4_1", Use("OpenBtn0", Button), Clue("Birsk_37_GameInfo2")),
        Step("37_4", Click("GetMc1")),
        Step("37_1_2", Use("OpenBtn0", Stamp)),
        Step("37_4_2_0", Use("OpenBtn0", NumberRoll), Clue("Birsk_37_GameInfo1")),
        Step("37_4_2", Click("OpenBtn0")),
        Step("37_3_0", Use("OpenBtn0", CaseKey), Click("OpenBtn1")),
        Step("37_5", Use("OpenBtn0", DoorKey)),
        Step("37", Click("Next")),
    ];
}
