using static Cedrin_33;
using static Latchlight.AllStep;

static class Cedrin_33_Steps
{
    public static List<RoomStep> All =>
    [
        Step("33_0", Click("GetMc0")),
        Step("33_2", Use("OpenBtn0", Scissors), Click("GetMc0")),
        Step("33_3", Use("OpenBtn0", Knob), Click("GetMc0")),
        Step("33_3", Click("GetMc1")),
        Step("33_4", Clue("Cedrin_33_GameInfo2")),
        Step("33_4", Click("GetMc0")),
        Step("33_1_0", Use("OpenBtn0", Buttons), Clue("Cedrin_33_GameInfo0")),
        Step("33_1", Click("GetMc0")),
        Step("33_4", Use("OpenBtn0", Owl)),
        Step("33_4", Clue("Cedrin_33_GameInfo2")),
        Step("33_4", Click("GetMc1")),
        Step("33_5_0", Use("OpenBtn0", Pea), Pass),
        Step("33_5", Click("GetMc0")),
        Step("33_6", Use("OpenBtn0", Key)),
        Step("33", Click("Next0")),
    ];
}
