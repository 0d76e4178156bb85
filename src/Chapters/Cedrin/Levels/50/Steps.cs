using static Cedrin_50;
using static Latchlight.AllStep;

static class Cedrin_50_Steps
{
    public static List<RoomStep> All =>
    [
        Step("50", Click("GetMc0")),
        Step("50_1", Clue("Cedrin_50_GameInfo0")),
        Step("50_0_0", Clue("Cedrin_50_GameInfo0")),
        Step("50_0", Click("GetMc0")),
        Step("50_0", Click("OpenBtn3")),
        Step("50_0", Click("OpenBtn0")),
        Step("50_5", Click("GetMc0")),
        Step("50_1", Use("OpenBtn0", Hat)),
        Step("50_1", Use("OpenBtn1", RopeAndBroom)),
        Step("50_2", Use("OpenBtn1", Basket)),
        Step("50_0", Clue("Cedrin_50_GameInfo3"), Click("OpenBtn1"), Click("GetMc1")),
        Step("tool_0", Click("OpenBtn0")),
        Step("50_3", Use("OpenBtn0", Hay), Click("GetMc0")),
        Step("50_5_0", Use("OpenBtn0", LetterKey), Click("GetMc0")),
        Step("50_3_0", Use("OpenBtn0", Bottle), Pass),
        Step("50_4", Use("OpenBtn1", Tea), Click("OpenBtn2"), Use("OpenBtn3", Milk), Use("OpenBtn4", Bottle), Click("GetMc0")),
        Step("50_0", Use("OpenBtn0", MilkTea), Use("OpenBtn0", PearlTea)),
        Step("50_5_1", Use("OpenBtn0", CoachKey)),
        Step("50_5", Click("Next0")),
        Step("50", Click("Next0")),
    ];
}
