using static Cedrin_45;
using static Latchlight.AllStep;

static class Cedrin_45_Steps
{
    public static List<RoomStep> All =>
    [
        Step("45_0", Click("GetMc0")),
        Step("45_3", Visit),
        Step("45_3_0", Click("GetMc0")),
        Step("45_4", Click("OpenBtn0"), Click("GetMc0")),
        Step("45_5_0", Clue("Cedrin_45_GameInfo1")),
        Step("45_5", Click("GetMc0")),
        Step("45_5_1", Use("OpenBtn0", Tile), Pass),
        Step("45_5", Click("GetMc1")),
        Step("45_2_4", Visit),
        Step("45_1", Use("OpenBtn0", Boot)),
        Step("45_1_0", Clue("Cedrin_45_GameInfo3"), Clue("Cedrin_45_GameInfo0")),
        Step("45_1", Use("OpenBtn1", Clothes)),
        Step("45_1", Click("GetMc0")),
        Step("tool_0", Click("GetMc0")),
        Step("45_6", Use("OpenBtn0", Boots)),
        Step("45", Click("Next0")),
    ];
}
