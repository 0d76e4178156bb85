using static Cedrin_08;
using static Latchlight.AllStep;

static class Cedrin_08_Steps
{
    public static List<RoomStep> All =>
    [
        Step("08_0_0", Visit),
        Step("08_1", Click("GetMc0")),
        Step("08_1_0", Clue("Cedrin_08_gameInfo0")),
        Step("08_1_1_0", Pass),
        Step("08_2", Use("OpenBtn0", Knife), Click("GetMc0")),
        Step("08_0", Use("OpenBtn0", Sausage), Click("GetMc0")),
        Step("08_3", Click("GetMc1")),
        Step("08_3_0", Clue("Cedrin_08_gameInfo2")),
        Step("08_3", Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", HotWater)),
        Step("08_1_1", Use("OpenBtn0", WetHandkerchief)),
        Step("08_1_1_1", Clue("Cedrin_08_gameInfo1")),
        Step("08_4", Use("OpenBtn0", Key)),
        Step("08", Click("Next0")),
    ];
}
