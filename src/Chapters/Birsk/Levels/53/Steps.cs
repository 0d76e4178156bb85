using static Birsk_53;
using static Latchlight.AllStep;

static class Birsk_53_Steps
{
    public static List<RoomStep> All =>
    [
        Step("53_0", Click("OpenBtn0"), Click("OpenBtn0"), Click("OpenBtn0"), Click("GetMc0")),
        Step("53_1", Click("OpenBtn0"), Click("OpenBtn1")),
        Step("53_2_0", Visit),
        Step("53_3", Clue("Birsk_53_GameInfo0"), Visit),
        Step("53_4", Clue("Birsk_53_GameInfo0"), Visit),
        Step("53_7", Click("GetMc0")),
        Step("53_5", Use("OpenBtn0", Hand)),
        Step("53_5", Use("OpenBtn0", Mallet)),
        Step("53_5", Pass),
        Step("53_8", Use("OpenBtn0", Whistle)),
        Step("53_8_0", Pass),
        Step("53_8", Click("OpenBtn1")),
        Step("53_7", Use("OpenBtn0", Clapper)),
    ];
}
