using static Cedrin_29;
using static Latchlight.AllStep;

static class Cedrin_29_Steps
{
    public static List<RoomStep> All =>
    [
        Step("29", Click("OpenBtn0")),
        Step("29_2", Click("OpenBtn0")),
        Step("29_0", Visit),
        Step("29_0", Use("OpenBtn0", Bellows), Click("OpenBtn2")),
        Step("29_3_3", Click("OpenBtn0"), Click("GetMc0")),
        Step("29_3_0", Click("OpenBtn0"), Click("OpenBtn1"), Click("OpenBtn2"), Click("GetMc0")),
        Step("29_1", Use("OpenBtn0", Key)),
        Step("29_1_0", Clue("Cedrin_29_GameInfo2")),
        Step("29_3_2_0", Clue("Cedrin_29_GameInfo3")),
        Step("29_3_2", Click("GetMc0")),
        Step("29_3_3", Use("OpenBtn1", Inkcap)),
        Step("29_3_3", Use("OpenBtn1", Water)),
        Step("29_3_1", Use("OpenBtn0", Brush)),
    ];
}
