using static Cedrin_38;
using static Latchlight.AllStep;

// The last two steps, after the exit, lead to the hidden star.
static class Cedrin_38_Steps
{
    public static List<RoomStep> All =>
    [
        Step("38_0", Click("GetMc0")),
        Step("38_1", Use("OpenBtn0", Wand)),
        Step("38_1", Pass),
        Step("38_2", Use("OpenBtn0", Book)),
        Step("38_2", Clue("Cedrin_38_GameInfo0")),
        Step("38_4_0", Pass),
        Step("38_4", Click("GetMc0")),
        Step("38_2_0", Use("OpenBtn0", Biscuit)),
        Step("38_2_0", Click("GetMc0")),
        Step("38_3", Use("OpenBtn0", Wand)),
        Step("38_3", Pass),
        Step("38_3", Click("GetMc0")),
        Step("38_9", Use("OpenBtn0", Ring)),
        Step("38_9", Pass),
        Step("38_9", Click("GetMc0")),
        Step("38_6", Use("OpenBtn0", Tea)),
        Step("38_6", Use("OpenBtn1", Sugar)),
        Step("38_6", Use("OpenBtn2", Wand)),
        Step("38_6", Pass),
        Step("38_6", Click("GetMc0")),
        Step("38_7", Use("OpenBtn0", Cup)),
        Step("38", Click("Next0")),
        Step("38_8", Use("OpenBtn0", Wand)),
        Step("38_8", Pass),
    ];
}
