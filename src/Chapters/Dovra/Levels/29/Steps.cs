using static Dovra_29;
using static Latchlight.AllStep;

static class Dovra_29_Steps
{
    public static List<RoomStep> All =>
    [
        Step("29_0", Click("GetMc0")),
        Step("29_0", Click("GetMc1")),
        Step("29_1", Use("OpenBtn0", Scissors)),
        Step("29_2", Use("OpenBtn0", LeafHalf), Click("GetMc0")),
        Step("29_2", Click("GetMc1")),
        Step("29_3_0", Use("OpenBtn0", Key)),
        Step("29_3", Click("GetMc0")),
        Step("29_3", Click("GetMc1")),
        Step("29_4", Click("GetMc0")),
        Step("29_4", Click("GetMc1")),
        Step("29_5", Use("OpenBtn0", Bulb)),
        Step("29_5", Clue("Dovra_29_GameInfo1")),
        Step("29_5_0", Use("OpenBtn0", SeedBag)),
        Step("29_5_0", Pass),
        Step("29_5", Click("GetMc0")),
        Step("29_3", Clue("Dovra_29_GameInfo0")),
        Step("29_3", Click("GetMc2")),
        Step("29_6", Use("OpenBtn0", Tea), Click("GetMc0")),
        Step("29_7", Use("OpenBtn0", Battery)),
        Step("29_7", Use("OpenBtn1", Card)),
        Step("29", Click("Next0")),
    ];
}
