using static Elmaq_99;
using static Latchlight.AllStep;

static class Elmaq_99_Steps
{
    public static List<RoomStep> All =>
    [
        Step("99_0", Clue("Elmaq_99_GameInfo0")),       // reads the clue
        Step("99_1", Clue("Elmaq_99_GameInfo0")),       // opens the lock
        Step("99_1", Click("GetMc0")),
        Step("99_2", Use("OpenBtn0", Key)),
        Step("99", Click("Next0")),
    ];
}
