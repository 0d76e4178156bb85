using static Dovra_21;
using static Latchlight.AllStep;

static class Dovra_21_Steps
{
    public static List<RoomStep> All =>
    [
        Step("21_0", Click("GetMc0")),
        Step("21_0", Click("GetMc1")),
        Step("21_3", Use("OpenBtn0", Handle)),
        Step("21_3", Click("GetMc0")),
        Step("21_1", Click("OpenBtn0")),
        Step("21_1", Use("OpenBtn1", Grapes)),
        Step("21_1", Click("GetMc1")),
        Step("21_4", Use("OpenBtn0", Sunflower)),
        Step("21_4", Pass),
        Step("21_4", Click("GetMc0")),
        Step("21_1", Click("OpenBtn0")),
        Step("21_1", Use("OpenBtn1", Cherries)),
        Step("21_1", Click("GetMc0")),
        Step("21_2", Click("GetMc0")),
        Step("21_0_0", Clue("Dovra_21_GameInfo0")),
        Step("21_0", Click("GetMc2")),
        Step("21_3_0", Use("OpenBtn0", Tile)),
        Step("21_3_0", Pass),
        Step("21_3", Click("GetMc1")),
        Step("21_5", Clue("Dovra_21_GameInfo1")),
        Step("21_5", Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", Head)),
        Step("21_6", Use("OpenBtn0", Hammer)),
        Step("21_6_0", Use("OpenBtn0", Key)),
        Step("21", Click("Next0")),
    ];
}
