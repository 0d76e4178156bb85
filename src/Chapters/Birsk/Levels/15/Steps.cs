using static Birsk_15;
using static Latchlight.AllStep;

static class Birsk_15_Steps
{
    public static List<RoomStep> All =>
    [
        Step("15_0", Click("GetMc0")),
        Step("15_2", Use("OpenBtn0", Board), Clue("Birsk_15_GameInfo0"), Click("GetMc0")),
        Step("15_3", Clue("Birsk_15_GameInfo1"), Click("GetMc0")),
        Step("15_4", Use("OpenBtn0", Carp), Click("GetMc0")),
        Step("15_5", Use("OpenBtn0", Ring), Click("GetMc0")),
        Step("15_6", Use("OpenBtn0", Key)),
        Step("15", Click("Next0")),
    ];
}
