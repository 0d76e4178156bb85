using static Birsk_24;
using static Latchlight.AllStep;

static class Birsk_24_Steps
{
    public static List<RoomStep> All =>
    [
        Step("24_0", Click("GetMc0")),
        Step("24_1", Click("OpenBtn0")),
        Step("24_1", Use("OpenBtn1", FirstFilm)),
        Step("24_2", Clue("Birsk_24_GameInfo2")),
        Step("24", Click("GetMc0")),
        Step("24_3", Use("OpenBtn0", Mask), Clue("Birsk_24_GameInfo1"), Click("GetMc0")),
        Step("24_0", Use("OpenBtn0", DrawerKey)),
        Step("24_0", Click("GetMc1")),
        Step("24_1", Use("OpenBtn2", SecondFilm)),
        Step("24_2", Clue("Birsk_24_GameInfo3")),
        Step("24_4", Click(null)),
        Step("24_5", Clue("Birsk_24_GameInfo0")),
        Step("24", Click("Next0")),
    ];
}
