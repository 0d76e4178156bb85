using static Dovra_30;
using static Latchlight.AllStep;

static class Dovra_30_Steps
{
    public static List<RoomStep> All =>
    [
        Step("30_5", Click("GetMc0")),
        Step("30_0", Click("OpenBtn0")),
        Step("30_0", Click("GetMc0")),
        Step("30_1", Use("OpenBtn0", MendedHorn)),
        Step("30_1", Click("OpenBtn1")),
        Step("30_1", Click("GetMc0")),
        Step("30_2", Use("OpenBtn0", Key)),
        Step("30_2", Click("GetMc0")),
        Step("30_3_0", Use("OpenBtn0", Tile)),
        Step("30_3_0", Pass),
        Step("30_3", Click("GetMc0")),
        Step("30_4_0", Clue("Dovra_30_GameInfo5")),
        Step("30_4", Click("GetMc0")),
        Step("30_0_0", Use("OpenBtn0", Gem)),
        Step("30_0_0", Pass),
        Step("30_0", Click("GetMc1")),
        Step("30_5", Use("OpenBtn0", Herbs)),
        Step("30_5", Clue("Dovra_30_GameInfo6")),
        Step("30_5", Use("OpenBtn1", Bottle)),
        Step("30_6", Use("OpenBtn0", Brew)),
    ];
}
