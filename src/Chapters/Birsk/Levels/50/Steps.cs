using static Birsk_50;
using static Latchlight.AllStep;

// The two games can be played in either order, so each has a step for being first and one for being second. The last two steps are done long before the exit.
static class Birsk_50_Steps
{
    public static List<RoomStep> All =>
    [
        Step("50_0_0_0", Click("OpenBtn0")),
        Step("50_0", Click("GetMc0")),
        Step("50_0", Click("GetMc1")),
        Step("50_4", Visit),
        Step("50_2_0", Clue("Birsk_50_GameInfo1")),
        Step("50_2", Click("GetMc0")),
        Step("50_2", Click("GetMc1")),
        Step("50_0_0_1", Visit),
        Step("50_1_0", Clue("Birsk_50_GameInfo0")),
        Step("50_1", Click("GetMc0")),
        Step("50_5", Use("OpenBtn1", Cards)),
        Step("50_5", Use("OpenBtn0", EmptyRing), Pass, Click("GetMc0"), Clue("Birsk_50_baifen0")),
        Step("50_3", Use("OpenBtn1", Beetle)),
        Step("50_3", Use("OpenBtn0", EmptyRing), Pass, Click("GetMc0"), Clue("Birsk_50_baifen0")),
        Step("50_5", Use("OpenBtn0", HalfRing), Pass, Click("GetMc1"), Clue("Birsk_50_baifen50")),
        Step("50_3", Use("OpenBtn0", HalfRing), Pass, Click("GetMc1"), Clue("Birsk_50_baifen50")),
        Step("50_6", Use("OpenBtn0", FullRing)),
        Step("50", Click("Next0")),
        Step("50_0_0_0", Click("OpenBtn3")),
        Step("50_0_0_1", Click("OpenBtn3")),
    ];
}
