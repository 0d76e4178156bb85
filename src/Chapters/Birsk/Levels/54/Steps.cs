using static Birsk_54;
using static Latchlight.AllStep;

static class Birsk_54_Steps
{
    public static List<RoomStep> All =>
    [
        Step("54", Click("OpenBtn0")),
        Step("54_1_0", Click("GetMc0")),
        Step("54_1_1", Click("GetMc0")),
        Step("54_0", Click("GetMc0")),
        Step("54_0_0", Use("OpenBtn0", ZitherString)),
        Step("54_2_0", Click("OpenBtn0")),
        Step("54_2_3", Visit),
        Step("54_3_0", Clue("Birsk_54_GameInfo13")),
        Step("54_3", Use("OpenBtn0", Wagon), Clue("Birsk_54_GameInfo50")),
        Step("tool_0", Pass),
        Step("tool_0", Click("GetMc0")),
        Step("54_3_0", Clue("Birsk_54_GameInfo14")),
        Step("54_3", Use("OpenBtn0", OxLamp), Clue("Birsk_54_GameInfo60")),
        Step("54_1_2", Pass),
        Step("54", Click("OpenBtn0"), Clue("Birsk_54_GameInfo2")),
        Step("54_4", Clue("Birsk_54_GameInfo1")),
        Step("54_4", Click("Next")),
    ];
}
