using static Ambrel_38;
using static Latchlight.AllStep;

static class Ambrel_38_Steps
{
    public static List<RoomStep> All =>
    [
        Step("38_1", Click("GetMc0")),
        Step("38_2_0", Clue("Ambrel_38_GameInfo1")),
        Step("38_2", Click("GetMc0")),
        Step("38_2", Click("GetMc1")),
        Step("38_3", Use("OpenBtn0", Cheese)),
        Step("38_3", Click("GetMc0")),
        Step("38_4", Use("OpenBtn0", Magnet)),
        Step("38_4", Click("GetMc0")),
        Step("38_5", Use("OpenBtn0", Bend)),
        Step("38_5", Pass),
        Step("38_0", Click("OpenBtn0")),
        Step("38_5", Click("GetMc0")),
        Step("38_6_0", Use("OpenBtn0", Key)),
        Step("38", Click("Next")),
    ];
}
