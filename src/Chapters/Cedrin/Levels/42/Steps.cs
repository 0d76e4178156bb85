using static Cedrin_42;
using static Latchlight.AllStep;

static class Cedrin_42_Steps
{
    public static List<RoomStep> All =>
    [
        Step("42_0", Click("GetMc0")),
        Step("42_0_0", Pass, Click("GetMc0")),
        Step("42_1_0", Use("OpenBtn0", Hook), Click("GetMc0")),
        Step("42_3", Use("OpenBtn0", Boss), Click("GetMc0")),
        Step("42_4", Use("OpenBtn0", Clover), Click("GetMc0")),
        Step("42_0_2", Use("OpenBtn0", Pin), Click("GetMc0")),
        Step("42_0", Use("OpenBtn0", Mast)),
        Step("42_0_1", Pass),
        Step("42_0", Click("GetMc1")),
        Step("42_4_0", Use("OpenBtn0", Tile), Clue("Cedrin_42_GameInfo1")),
        Step("42_4", Click("GetMc1")),
        Step("tool_0", Use("OpenBtn0", WindingKey)),
        Step("42_1_1", Use("OpenBtn0", WoundBoat), Click("GetMc0")),
        Step("42_2_0", Clue("Cedrin_42_GameInfo0")),
        Step("42_2", Click("GetMc0")),
        Step("42_3", Use("OpenBtn1", Sword), Click("GetMc1")),
        Step("42_5", Use("OpenBtn0", Spool)),
        Step("42", Click("Next0")),
    ];
}
