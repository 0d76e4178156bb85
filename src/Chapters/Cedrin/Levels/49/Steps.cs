using static Cedrin_49;
using static Latchlight.AllStep;

// Four rooms: 49 and 490 to 492.
static class Cedrin_49_Steps
{
    public static List<RoomStep> All =>
    [
        Step("49", Click("GetMc0")),
        Step("490_0", Clue("Cedrin_49_GameInfo3")),
        Step("491_1", Pass),
        Step("492_0_0", Clue("Cedrin_49_GameInfo1")),
        Step("492_0", Click("GetMc0")),
        Step("491_1", Use("OpenBtn0", Button)),
        Step("491_1", Click("GetMc0")),
        Step("49_0", Clue("Cedrin_49_GameInfo2")),
        Step("491_0_0", Clue("Cedrin_49_GameInfo4"), Clue("Cedrin_49_GameInfo0")),
        Step("491_0", Click("GetMc0")),
        Step("490_1", Use("OpenBtn0", Drums)),
        Step("490_1", Pass),
        Step("490", Click("GetMc0")),
        Step("49_1", Use("OpenBtn0", Puff)),
        Step("49", Click("Next0")),
    ];
}
