using static Dovra_09;
using static Latchlight.AllStep;

static class Dovra_09_Steps
{
    public static List<RoomStep> All =>
    [
        Step("09_0", Click("GetMc0")),
        Step("09_5", Use("OpenBtn0", Trumpet)),
        Step("09_1", Use("OpenBtn1", Scissors)),
        Step("09_1", Click("GetMc0")),
        Step("09_1", Use("OpenBtn3", Scissors)),
        Step("09_1", Click("GetMc1")),
        Step("09_2", Use("OpenBtn0", Eye)),
        Step("09_2", Click("GetMc0")),
        Step("09_3", Visit),
        Step("09_4_0", Clue("Dovra_09_GameInfo0")),
        Step("09_4", Click("GetMc0")),
        Step("09_6", Use("OpenBtn0", Bricks)),
        Step("09_6", Pass),
        Step("09_6", Click("GetMc0")),
        Step("09_6", Click("GetMc1")),
        Step("09_3_0", Use("OpenBtn0", AnimalBlocks)),
        Step("09_3_0", Pass),
        Step("09_3", Click("GetMc0")),
        Step("09_5", Use("OpenBtn1", Hat)),
        Step("09_5", Use("OpenBtn1", Nose)),
        Step("09", Click("Next0")),
    ];
}
