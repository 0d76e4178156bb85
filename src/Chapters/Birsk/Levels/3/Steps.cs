using static Birsk_3;
using static Latchlight.AllStep;

// Two rooms: 3 and 30.
static class Birsk_3_Steps
{
    public static List<RoomStep> All =>
    [
        Step("3", Click("GetMc0")),
        Step("3", Click("OpenBtn0")),
        Step("30", Click("OpenBtn0")),
        Step("30_0_0", Clue("Birsk_3_GameInfo1")),
        Step("30_0", Click("GetMc0")),
        Step("30", Click("OpenBtn1")),
        Step("30", Use("OpenBtn3", Fish)),
        Step("30", Click("GetMc0")),
        Step("30", Click("GetMc1")),
        Step("30_1", Use("OpenBtn0", Singers), Clue("Birsk_3_GameInfo0"), Click("OpenBtn1")),
        Step("3", Use("OpenBtn1", Tail)),
        Step("3", Use("OpenBtn2", Key)),
        Step("3", Click("Next")),
    ];
}
