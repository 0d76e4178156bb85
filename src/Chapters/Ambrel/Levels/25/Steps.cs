using static Ambrel_25;
using static Latchlight.AllStep;

static class Ambrel_25_Steps
{
    public static List<RoomStep> All =>
    [
        Step("25_0", Visit),
        Step("25_0", Click("GetMc0")),
        Step("25_1", Use("OpenBtn0", WindingKey), Click("OpenBtn1")),
        Step("25_3_0", Clue("Ambrel_25_GameInfo0")),
        Step("25_3", Click("GetMc0")),
        Step("25_6_0", Use("OpenBtn0", AlarmClock)),
        Step("25_6", Use("OpenBtn0", Glasses), Click("OpenBtn1")),
        Step("25_3_1", Clue("Ambrel_25_GameInfo1")),
        Step("25_3", Click("GetMc1")),
        Step("25_4_0", Use("OpenBtn0", CaseKey), Click("GetMc0")),
        Step("25_2_0", Use("OpenBtn0", Ends), Pass),
        Step("25_2", Click("GetMc0")),
        Step("25_4", Use("OpenBtn0", Scissors), Click("OpenBtn1")),
        Step("25_6", Use("OpenBtn2", Cap), Click("OpenBtn3")),
        Step("25_5", Use("OpenBtn0", DoorKey)),
        Step("25", Click("Next")),
    ];
}
