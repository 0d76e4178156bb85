using static Ambrel_39;
using static Latchlight.AllStep;

static class Ambrel_39_Steps
{
    public static List<RoomStep> All =>
    [
        Step("39_0", Click("GetMc0")),
        Step("39_0", Click("GetMc1")),
        Step("39_1", Use("OpenBtn0", Scissors)),
        Step("39_1", Click("GetMc0")),
        Step("39_2", Use("OpenBtn0", Crank)),
        Step("39_2", Click("GetMc0")),
        Step("39_3", Click("GetMc0")),
        Step("39_4", Call("DoHint", 1)),
        Step("39_2_0", Clue("Ambrel_39game0Info")),
        Step("39_2", Click("GetMc1")),
        Step("39_5", Use("OpenBtn0", Hare)),
        Step("39_5", Pass),
        Step("39_5", Click("GetMc0")),
        Step("39_6", Use("OpenBtn0", Key)),
        Step("39", Click("Next")),
    ];
}
