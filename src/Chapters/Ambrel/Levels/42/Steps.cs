using static Ambrel_42;
using static Latchlight.AllStep;

static class Ambrel_42_Steps
{
    public static List<RoomStep> All =>
    [
        Step("42_0", Click("GetMc0")),
        Step("42_0", Click("GetMc1")),
        Step("42_0_0", Clue("Ambrel_42_GameInfo3")),
        Step("42_0", Click("GetMc2")),
        Step("tool_1", Use("OpenBtn0", Sharpener)),
        Step("42_1", Use("OpenBtn0", Pencil)),
        Step("42_1", Click("GetMc0")),
        Step("42_2", Use("OpenBtn0", Brush)),
        Step("42_2_0", Clue("Ambrel_42_GameInfo1")),
        Step("42_2_0", Click("GetMc0")),
        Step("42_3", Use("OpenBtn0", Flower)),
        Step("42_3", Click("GetMc0")),
        Step("42_4", Use("OpenBtn0", Chalk)),
        Step("42_5", Click("GetMc0")),
        Step("42_5_0", Clue("Ambrel_42_GameInfo2")),
        Step("42_5_0", Click("GetMc0")),
        Step("42_6", Use("OpenBtn0", Tab)),
        Step("42", Click("Next")),
    ];
}
