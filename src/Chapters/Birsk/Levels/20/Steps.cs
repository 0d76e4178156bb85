using static Birsk_20;
using static Latchlight.AllStep;

static class Birsk_20_Steps
{
    public static List<RoomStep> All =>
    [
        Step("20_0", Click("OpenBtn0")),
        Step("20_1", Click("OpenBtn0")),
        Step("20_1", Clue("Birsk_20_GameInfo1")),
        Step("20_1", Click("GetMc0")),
        Step("20_2", Use("OpenBtn0", Matches)),
        Step("20_2", Click("GetMc0")),
        Step("20_3", Clue("Birsk_20_GameInfo2")),
        Step("20_3", Click("GetMc0")),
        Step("20_4", Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", Spool)),
        Step("20_5", Use("OpenBtn0", ThreadedNeedle)),
        Step("20_5", Click("GetMc0")),
        Step("20_6", Use("OpenBtn0", FlowerButton)),
        Step("20_6", Pass),
        Step("20_6", Click("GetMc0")),
        Step("20_7", Use("OpenBtn0", Scissors)),
        Step("20", Click("Next0")),
    ];
}
