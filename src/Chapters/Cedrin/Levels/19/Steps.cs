using static Cedrin_19;
using static Latchlight.AllStep;

static class Cedrin_19_Steps
{
    public static List<RoomStep> All =>
    [
        Step("19_0", Click("OpenBtn0"), Click("GetMc0")),
        Step("19_0", Click("GetMc1")),
        Step("19_1", Click("GetMc0")),
        Step("19_1", Click("GetMc1")),
        Step("19_2", Use("OpenBtn0", Rings), Pass, Click("GetMc0")),
        Step("19_3", Use("OpenBtn0", Seahorse), Click("GetMc0")),
        Step("19_4", Use("OpenBtn0", Knight), Click("GetMc0")),
        Step("19_1", Use("OpenBtn0", SeaWater)),
        Step("19_1_0", Use("OpenBtn0", Boat), Pass),
        Step("19_5", Clue("Cedrin_19_GameInfo0"), Click("GetMc0")),
        Step("19_6", Use("OpenBtn0", Key)),
        Step("19", Click("Next0")),
    ];
}
