using static Cedrin_47;
using static Latchlight.AllStep;

static class Cedrin_47_Steps
{
    public static List<RoomStep> All =>
    [
        Step("47_0", Click("GetMc0")),
        Step("47_4", Click("OpenBtn0"), Click("GetMc0")),
        Step("47_4", Click("GetMc1")),
        Step("47_4", Click("GetMc2")),
        Step("47_1", Use("OpenBtn0", Hook)),
        Step("47_1", Use("OpenBtn1", Pliers), Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", Scissors)),
        Step("47_2", Use("OpenBtn0", Crank), Use("OpenBtn1", Grain)),
        Step("47_3", Use("OpenBtn0", Key), Click("GetMc0")),
        Step("47_3", Click("GetMc1")),
        Step("tool_1", Click("OpenBtn0")),
        Step("tool_2", Use("OpenBtn0", Mushroom)),
        Step("47_1", Clue("Cedrin_47_GameInfo1"), Click("GetMc1")),
        Step("47_6", Use("OpenBtn0", LitJar), Clue("Cedrin_47_GameInfo0")),
        Step("47_4_0", Clue("Cedrin_47_GameInfo4")),
        Step("47_4", Click("GetMc3")),
        Step("47_0", Use("OpenBtn0", Corkscrew), Click("OpenBtn1")),
        Step("47_5", Use("OpenBtn0", Wind), Pass),
        Step("47", Click("Next")),
    ];
}
