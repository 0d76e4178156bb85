using static Dovra_52;
using static Latchlight.AllStep;

// Four rooms: 52 and, from there, 53 to 55.
static class Dovra_52_Steps
{
    public static List<RoomStep> All =>
    [
        Step("52", Visit),
        Step("53_0", Click("GetMc0")),
        Step("53_1", Use("OpenBtn0", Key)),
        Step("53_1", Click("GetMc0")),
        Step("53_3", Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", Matches)),
        Step("53_2", Use("OpenBtn0", Letter)),
        Step("53_2", Use("OpenBtn1", BurningWax)),
        Step("53_2", Click("OpenBtn2")),
        Step("53_2", Click("OpenBtn3")),
        Step("54_0", Click("OpenBtn0")),
        Step("54_0", Click("GetMc0")),
        Step("54_3", Use("OpenBtn0", Flag)),
        Step("54", Click("OpenBtn0")),
        Step("54_3", Pass),
        Step("55_1", Click("GetMc0")),
        Step("55_0", Use("OpenBtn0", Opener)),
        Step("55_2_0", Clue("Dovra_52_GameInfo0")),
        Step("55_2", Click("GetMc0")),
        Step("55_3_0", Use("OpenBtn0", Gulls)),
        Step("55_3_0", Pass),
        Step("55_3", Click("GetMc0")),
    ];
}
