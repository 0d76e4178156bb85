using static Cedrin_23;
using static Latchlight.AllStep;

static class Cedrin_23_Steps
{
    public static List<RoomStep> All =>
    [
        Step("23_0", Click("GetMc1")),
        Step("23_1", Use("OpenBtn1", Crank)),
        Step("23_1", Click("GetMc1")),
        Step("23_2", Visit),
        Step("23_2", Use("OpenBtn0", Bell)),
        Step("23_2", Click("GetMc0")),
        Step("23_1_0", Clue("Cedrin_23_GameInfo0")),
        Step("23_1", Click("GetMc2")),
        Step("23_0", Use("OpenBtn0", Ticket)),
        Step("23_0_0", Use("OpenBtn0", Burrs)),
        Step("23_0_0", Pass),
        Step("23_0", Click("GetMc0")),
        Step("23_1", Use("OpenBtn0", Pictures)),
        Step("23_1", Click("GetMc0")),
        Step("23_3_0", Use("OpenBtn0", Jester)),
        Step("23_3_0", Pass),
        Step("23_3_1", Click("GetMc0")),
        Step("23_4", Use("OpenBtn0", Key)),
        Step("23", Click("Next0")),
    ];
}
