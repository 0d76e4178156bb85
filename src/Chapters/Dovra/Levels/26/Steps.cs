using static Dovra_26;
using static Latchlight.AllStep;

static class Dovra_26_Steps
{
    public static List<RoomStep> All =>
    [
        Step("26_0", Click("GetMc0")),
        Step("26_1", Use("OpenBtn0", Handle)),
        Step("26_1", Click("GetMc0")),
        Step("26_1", Click("GetMc1")),
        Step("26_2", Use("OpenBtn0", Tile)),
        Step("26_2", Pass),
        Step("26_2", Click("GetMc0")),
        Step("26_2", Click("GetMc1")),
        Step("26_3", Use("OpenBtn0", Cutter), Click("GetMc0")),
        Step("26_4", Use("OpenBtn0", Tongs)),
        Step("26_6", Visit),
        Step("26_5_0", Clue("Dovra_26_GameInfo0")),
        Step("26_5", Click("GetMc0")),
        Step("26_5", Click("GetMc1")),
        Step("26_1_0", Use("OpenBtn0", TinSlice)),
        Step("26_1_0", Pass),
        Step("26_1", Click("GetMc2")),
        Step("26_5", Use("OpenBtn0", HotSlice), Click("GetMc2")),
        Step("26_6", Use("OpenBtn0", VanKey)),
        Step("26_6", Use("OpenBtn1", SteeringWheel)),
        Step("26", Click("Next0")),
    ];
}
