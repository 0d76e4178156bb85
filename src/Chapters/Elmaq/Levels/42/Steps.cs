using static Elmaq_42;
using static Latchlight.AllStep;

static class Elmaq_42_Steps
{
    public static List<RoomStep> All =>
    [
        Step("42_0", Click("GetMc0")),
        Step("42_1_0", Clue("Elmaq_42_GameInfo0")),
        Step("42_1", Click("GetMc0")),
        Step("42_4", Click("GetMc0")),
        Step("42_4", Click("GetMc1")),
        Step("42_2", Click("GetMc0")),
        Step("42_3", Click("GetMc0")),
        Step("42_7", Visit),
        Step("42_5", Use("OpenBtn0", Plug)),
        Step("42_5", Clue("Elmaq_42_GameInfo3")),
        Step("tool_1", Click("OpenBtn0")),
        Step("42_6", Click("GetMc0")),
        Step("tool_0", Click("OpenBtn0")),
        Step("tool_0", Pass),
        Step("42_2", Use("OpenBtn0", Disc)),
        Step("42_2_0", Clue("Elmaq_42_GameInfo1")),
        Step("42_2_0_2", Click("OpenBtn1")),
        Step("42_2_0_1", Clue("Elmaq_42_GameInfo2")),
        Step("42_2_0_0", Pass),
        Step("42_8", Visit),
        Step("42_9", Clue("Elmaq_42_GameInfo4")),
        Step("42", Click("Next0")),
    ];
}
