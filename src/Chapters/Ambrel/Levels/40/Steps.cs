using static Ambrel_40;
using static Latchlight.AllStep;

static class Ambrel_40_Steps
{
    public static List<RoomStep> All =>
    [
        Step("40_1", Click("GetMc0")),
        Step("40_2", Click("btnLast")),
        Step("40_3", Click("GetMc0")),
        Step("40_3_0", Clue("Ambrel_40_GameInfo0")),
        Step("40_3", Click("GetMc0")),
        Step("40_5", Use("OpenBtn0", Fish), Click("OpenBtn1")),
        Step("40_5", Click("OpenBtn2")),
        Step("40", Use("OpenBtn0", Cymbals)),
        Step("40_6", Click("GetMc0")),
        Step("40_0", Use("OpenBtn0", WindingKey), Click("OpenBtn1")),
        Step("40_7", Use("OpenBtn0", Mask), Pass, Click("OpenBtn1")),
        Step("40_8", Use("OpenBtn0", Acrobats), Pass),
        Step("40", Click("Next")),
    ];
}
