using static Dovra_10;
using static Latchlight.AllStep;

static class Dovra_10_Steps
{
    public static List<RoomStep> All =>
    [
        Step("10_0", Click("GetMc0")),
        Step("10_0", Click("GetMc1")),
        Step("10_0_0", Visit),
        Step("10_4", Use("OpenBtn0", Scissors)),
        Step("10_1", Use("OpenBtn0", LockerKey)),
        Step("tool_0", Click("OpenBtn0"), Click("OpenBtn1")),
        Step("10_2", Click("GetMc0")),
        Step("10_3", Use("OpenBtn0", Screwdriver), Use("OpenBtn1", Fuse), Pass, Click("GetMc0")),
        Step("10_5", Use("OpenBtn0", Boats), Clue("Dovra_10_GameInfo0"), Click("GetMc0")),
        Step("tool_1", Click("OpenBtn0")),
        Step("10_0_0", Click("OpenBtn0"), Clue("Dovra_10_GameInfo1")),
        Step("10_0_0_2_0", Click("OpenBtn1")),
        Step("10", Click("Next")),
    ];
}
