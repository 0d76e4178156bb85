using static Dovra_45;
using static Latchlight.AllStep;

static class Dovra_45_Steps
{
    public static List<RoomStep> All =>
    [
        Step("45_0", Click("GetMc0")),
        Step("45", Click("OpenBtn0")),
        Step("45_3_0", Use("OpenBtn0", ButtonTin)),
        Step("45_3_0", Pass),
        Step("45_3", Click("GetMc0")),
        Step("45_2", Click("OpenBtn0")),
        Step("tool_0", Clue("Dovra_45_GameInfo1")),
        Step("tool_0", Click("GetMc0")),
        Step("45_1", Clue("Dovra_45_GameInfo5")),
        Step("45_6_0", Clue("Dovra_45_GameInfo2")),
        Step("45_2", Use("OpenBtn1", SmallKey)),
        Step("45_2", Click("GetMc0")),
        Step("45_7", Clue("Dovra_45_GameInfo0")),
        Step("45_4_0", Use("OpenBtn0", BowTie)),
        Step("45_4_0", Clue("Dovra_45_GameInfo0")),
        Step("45_4_1", Click("GetMc0")),
        Step("45_5_0", Use("OpenBtn0", Teddies)),
        Step("45_5_0", Pass),
        Step("45_6_1", Clue("Dovra_45_GameInfo3")),
        Step("45", Click("Next")),
    ];
}
