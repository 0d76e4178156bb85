using static Ambrel_34;
using static Latchlight.AllStep;

static class Ambrel_34_Steps
{
    public static List<RoomStep> All =>
    [
        Step("34_0", Click("GetMc0")),
        Step("34_1", Click("GetMc0")),
        Step("34_3", Click("GetMc0")),
        Step("34_3", Use("OpenBtn0", Fork)),
        Step("34_2_0", Clue("Ambrel_34_GameInfo0")),
        Step("34_2", Click("GetMc0")),
        Step("34_4", Use("OpenBtn0", Wheel), Click("OpenBtn1")),
        Step("34_5", Use("OpenBtn0", Tiles), Pass, Click("GetMc0")),
        Step("34_0_0", Use("OpenBtn0", Handle), Click("OpenBtn0"), Click("OpenBtn1")),
        Step("34_0", Click("GetMc1")),
        Step("34_6", Click("OpenBtn0"), Use("OpenBtn0", Quarter), Pass),
        Step("34", Click("Next")),
    ];
}
