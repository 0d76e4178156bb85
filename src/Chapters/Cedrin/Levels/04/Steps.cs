using static Cedrin_04;
using static Latchlight.AllStep;

static class Cedrin_04_Steps
{
    public static List<RoomStep> All =>
    [
        Step("04", Click("OpenBtn0")),
        Step("04_0", Click("GetMc0")),
        Step("04_3", Click("GetMc1")),
        Step("04_4", Use("OpenBtn0", Horseshoe)),
        Step("04_4", Use("OpenBtn1", Ladybird)),
        Step("04_4", Clue("Cedrin_04_GameInfo0")),
        Step("04_4", Click("GetMc0")),
        Step("04_4_0", Visit),
        Step("04_1_0", Clue("Cedrin_04_GameInfo1")),
        Step("04_1", Click("GetMc0")),
        Step("04_2_0", Use("OpenBtn0", Hedgehog)),
        Step("04_2_0", Pass),
        Step("04_2", Click("GetMc0")),
        Step("04_3", Use("OpenBtn0", Die)),
        Step("04_3", Use("OpenBtn1", Honey)),
        Step("04_3", Click("GetMc0")),
        Step("04_5", Use("OpenBtn0", GateKey)),
        Step("04", Click("Next")),
    ];
}
