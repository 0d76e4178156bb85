using static Birsk_42;
using static Latchlight.AllStep;

static class Birsk_42_Steps
{
    public static List<RoomStep> All =>
    [
        Step("42_0", Click("GetMc0")),
        Step("42_1_0", Use("OpenBtn0", Tooth)),
        Step("42_1", Click(null)),
        Step("42_1", Click("GetMc1")),
        Step("42_2_0", Clue("Birsk_42_GameInfo0")),
        Step("42_2", Click("GetMc0")),
        Step("42_3_0", Pass, Click("GetMc0")),
        Step("42_4", Use("OpenBtn0", Porter), Pass),
        Step("42_5", Click("GetMc0")),
        Step("42_3_1", Clue("Birsk_42_GameInfo1"), Click("GetMc0")),
        Step("42_1", Use("OpenBtn0", Flower), Click("GetMc0")),
        Step("42_2_1", Use("OpenBtn0", Stone), Pass),
        Step("42_2", Click("GetMc1")),
        Step("42_6", Use("OpenBtn0", Clasp)),
        Step("42", Click("Next0")),
    ];
}
