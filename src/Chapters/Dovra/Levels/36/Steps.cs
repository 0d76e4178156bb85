using static Dovra_36;
using static Latchlight.AllStep;

static class Dovra_36_Steps
{
    public static List<RoomStep> All =>
    [
        Step("36_1", Visit),
        Step("36_0", Clue("Dovra_36_GameInfo0")),
        Step("36_0", Click("GetMc0")),
        Step("36_0", Click("GetMc1")),
        Step("36_0", Click("GetMc2")),
        Step("36_0", Click("GetMc3")),
        Step("36_2", Use("OpenBtn0", AlarmKey), Click("GetMc0")),
        Step("36_5", Click("GetMc1")),
        Step("36_4", Click("GetMc0")),
        Step("36_4", Use("OpenBtn0", Token)),
        Step("36_4_0", Pass),
        Step("36_4", Click("GetMc1")),
        Step("36_4", Click("GetMc2")),
        Step("36_6", Use("OpenBtn0", Ladder), Click("GetMc0")),
        Step("36_3", Use("OpenBtn0", Battery)),
        Step("36_7", Use("OpenBtn0", Plates)),
        Step("36_7", Clue("Dovra_36_GameInfo1")),
        Step("36_7", Click("GetMc0")),
        Step("36_5", Use("OpenBtn0", Gloves), Click("GetMc0")),
        Step("36_8", Use("OpenBtn0", Lever)),
        Step("36_8", Clue("Dovra_36_GameInfo2")),
        Step("36_9", Use("OpenBtn0", Ring)),
        Step("36_9", Pass),
        Step("36", Click("Next0")),
    ];
}
