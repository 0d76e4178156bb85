using static Ambrel_15;
using static Latchlight.AllStep;

static class Ambrel_15_Steps
{
    public static List<RoomStep> All =>
    [
        Step("15_0", Click("GetMc0")),
        Step("15_1", Use("OpenBtn0", Coin)),
        Step("15_1", Click("GetMc0")),
        Step("15_1", Click("GetMc1")),
        Step("15_0", Use("OpenBtn0", Button)),
        Step("15_0", Click("GetMc1")),
        Step("15_0", Click("GetMc2")),
        Step("15_2", Click("OpenBtn0")),
        Step("15_6", Use("OpenBtn0", Puppets), Pass, Click("GetMc0")),
        Step("15_3", Visit),
        Step("15_5", Use("OpenBtn0", Glass)),
        Step("15_5", Use("OpenBtn0", Bulb)),
        Step("15_5", Use("OpenBtn0", Battery)),
        Step("15_4_0", Clue("Ambrel_15_GameInfo2")),
        Step("15_4", Click("GetMc0")),
        Step("15_7", Use("OpenBtn0", Feather), Pass),
        Step("15", Click("Next")),
    ];
}
