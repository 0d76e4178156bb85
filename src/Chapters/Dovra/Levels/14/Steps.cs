using static Dovra_14;
using static Latchlight.AllStep;

static class Dovra_14_Steps
{
    public static List<RoomStep> All =>
    [
        Step("14_0", Click("GetMc0")),
        Step("14_1", Visit),
        Step("14_2_0", Clue("Dovra_14_GameInfo0")),
        Step("14_2_0", Click("GetMc0")),
        Step("14_3", Click("GetMc0")),
        Step("14_0_0", Use("OpenBtn0", Track)),
        Step("14_0_0", Pass),
        Step("14_0", Click("GetMc1")),
        Step("14_3", Click("OpenBtn0")),
        Step("14_3", Use("OpenBtn1", Rings)),
        Step("14_3", Click("OpenBtn2")),
        Step("14_4_0", Clue("Dovra_14_GameInfo1")),
        Step("14_4", Click("GetMc0")),
        Step("14_2", Use("OpenBtn0", Wings)),
        Step("14_2", Click("GetMc0")),
        Step("14_5", Use("OpenBtn0", Head)),
        Step("14_5", Click("GetMc0")),
        Step("14_6", Use("OpenBtn0", Gem)),
        Step("14", Click("Next0")),
    ];
}
