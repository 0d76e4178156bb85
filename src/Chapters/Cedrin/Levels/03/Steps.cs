using static Cedrin_03;
using static Latchlight.AllStep;

static class Cedrin_03_Steps
{
    public static List<RoomStep> All =>
    [
        Step("03", Click("OpenBtn0")),
        Step("03_2", Click("GetMc0")),
        Step("03_2", Click("GetMc1")),
        Step("03_1_0", Use("OpenBtn0", ShellBell)),
        Step("03_1_0", Clue("Cedrin_03_GameInfo0")),
        Step("03_1", Click("GetMc0")),
        Step("03_4", Use("OpenBtn0", Pillow)),
        Step("03_1_1", Use("OpenBtn0", Hook), Click("GetMc0")),
        Step("03_1_1", Click("GetMc0")),
        Step("03_0", Use("OpenBtn0", ChestKey)),
        Step("03_0", Click("GetMc0")),
        Step("03_0", Click("GetMc1")),
        Step("03_3_0", Use("OpenBtn0", Discs)),
        Step("03_3_0", Pass),
        Step("03_3", Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", Pearl)),
    ];
}
