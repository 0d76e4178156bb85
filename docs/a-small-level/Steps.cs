using static Elmaq_60;
using static Latchlight.AllStep;

static class Elmaq_60_Steps
{
    public static List<RoomStep> All =>
    [
        Step("60_0", Clue("Elmaq_60_GameInfo0")),       // reads the clue
        Step("60_1", Clue("Elmaq_60_GameInfo0")),       // opens the lock
        Step("60_1", Click("GetMc0")),
        Step("60_2", Use("OpenBtn0", Key)),
        Step("60", Click("Next0")),
    ];
}
