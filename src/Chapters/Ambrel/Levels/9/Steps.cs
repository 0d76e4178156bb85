using static Ambrel_9;
using static Latchlight.AllStep;

static class Ambrel_9_Steps
{
    public static List<RoomStep> All =>
    [
        Step("9_0", Click("GetMc0")),
        Step("9_1", Click("OpenBtn0"), Click("GetMc0")),
        Step("9_2", Use("OpenBtn0", Crank)),
        Step("9_2_0", Clue("Ambrel_9_GameInfo1")),
        Step("9_2", Click("GetMc0")),
        Step("9_2", Click("GetMc1")),
        Step("9_3", Use("OpenBtn0", RoundEye)),
        Step("9_3", Use("OpenBtn0", StarEye)),
        Step("9_3_0", Pass),
        Step("9_3", Click("OpenBtn1")),
        Step("9_4", Click("OpenBtn0"), Click("GetMc0")),
        Step("9_6", Use("OpenBtn0", Wheel), Pass),
        Step("9", Click("Next")),
    ];
}
