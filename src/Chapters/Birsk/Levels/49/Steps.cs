using static Birsk_49;
using static Latchlight.AllStep;

static class Birsk_49_Steps
{
    public static List<RoomStep> All =>
    [
        Step("49_0", Click("GetMc0")),
        Step("49_1", Use("OpenBtn0", Branch)),
        Step("49_2", Use("OpenBtn0", Bell), Click("GetMc0")),
        Step("49_3", Use("OpenBtn0", Chime), Pass),
        Step("49_4", Click("GetMc0")),
        Step("49", Click("GetMc0")),
        Step("49_5", Use("OpenBtn1", Basket), Use("OpenBtn0", Scissors)),
        Step("49_0", Use("OpenBtn0", Grapes), Click("GetMc1")),
        Step("49_6", Use("OpenBtn0", Jug), Click("GetMc0")),
        Step("49_2", Click("OpenBtn2"), Use("OpenBtn1", Juice), Click("GetMc1")),
        Step("49_4", Use("OpenBtn0", GrapeKey)),
        Step("49_4_0", Click("GetMc0")),
        Step("49", Use("OpenBtn0", Telescope)),
        Step("49_7", Visit),
        Step("49_8", Click("OpenBtn0"), Clue("Birsk_49_GameInfo0")),
        Step("49", Click("Next0")),
    ];
}
