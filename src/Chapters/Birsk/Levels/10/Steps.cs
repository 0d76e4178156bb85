using static Birsk_10;
using static Latchlight.AllStep;

static class Birsk_10_Steps
{
    public static List<RoomStep> All =>
    [
        Step("10_0", Visit),
        Step("10_1", Click("GetMc0")),
        Step("10_1_0", Clue("Birsk_10_GameInfo0")),
        Step("10_1", Click("GetMc1")),
        Step("10_2_0", Use("OpenBtn0", Switch)),
        Step("10_3_0", Clue("Birsk_10_GameInfo1")),
        Step("10_3", Click("OpenBtn0"), Click("GetMc0")),
        Step("10_4", Visit),
        Step("10_5_0", Use("OpenBtn0", FanKey)),
        Step("10_5", Clue("Birsk_10_GameInfo2"), Click("GetMc0")),
        Step("10_6_0", Use("OpenBtn0", Cable)),
        Step("10_6", Use("OpenBtn0", Tape)),
        Step("10_6", Click("OpenBtn1")),
    ];
}
