using static Birsk_36;
using static Latchlight.AllStep;

static class Birsk_36_Steps
{
    public static List<RoomStep> All =>
    [
        Step("36_0", Click("GetMc0")),
        Step("36_1", Clue("Birsk_36_GameInfo1")),
        Step("36_1", Click("GetMc0")),
        Step("36_2_0", Use("OpenBtn0", Ring)),
        Step("36_2_0", Clue("Birsk_36_GameInfo0")),
        Step("36_2", Click("OpenBtn0")),
        Step("36_4", Click("GetMc0")),
        Step("36_5", Click("GetMc0")),
        Step("36_5_0", Use("OpenBtn0", Key)),
        Step("36_5", Click("GetMc1")),
        Step("36_6", Use("OpenBtn0", Lid)),
        Step("36_6", Use("OpenBtn1", Ladle)),
        Step("36_6_0", Click("GetMc0")),
        Step("36_3_0", Use("OpenBtn0", Cake)),
        Step("36_3_0", Pass),
        Step("36_7_0", Clue("Birsk_36_GameInfo2")),
        Step("36_7_1", Clue("Birsk_36_GameInfo3")),
        Step("36_7_2", Clue("Birsk_36_GameInfo4")),
        Step("36", Click("Next0")),
    ];
}
