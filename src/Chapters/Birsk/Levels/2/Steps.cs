using static Birsk_2;
using static Latchlight.AllStep;

static class Birsk_2_Steps
{
    public static List<RoomStep> All =>
    [
        Step("2_0", Click("OpenBtn0")),
        Step("2_1_0", Use("OpenBtn0", Crank)),
        Step("2_1", Click("OpenBtn0")),
        Step("2_2", Visit),
        Step("2_2", Click("GetMc0")),
        Step("2_3_0", Clue("Birsk_2_GameInfo0")),
        Step("2_3", Click("GetMc0")),
        Step("2_4", Use("OpenBtn0", Key)),
        Step("2_4_0", Clue("Birsk_2_GameInfo1")),
        Step("2_4", Click("GetMc0")),
        Step("2_5_0", Use("OpenBtn0", Picture), Pass),
        Step("2_5", Click("OpenBtn0")),
    ];
}
