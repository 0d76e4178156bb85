using static Dovra_38;
using static Latchlight.AllStep;

static class Dovra_38_Steps
{
    public static List<RoomStep> All =>
    [
        Step("38_0", Click("GetMc0")),
        Step("38_2", Use("OpenBtn0", Sponge)),
        Step("38_2", Click("GetMc0")),
        Step("38_3", Click("GetMc0")),
        Step("38_3", Use("OpenBtn0", Screwdriver)),
        Step("38_3", Click("OpenBtn1")),
        Step("38_4", Click("GetMc0")),
        Step("38_5", Click("GetMc0")),
        Step("38_7", Use("OpenBtn0", Disc)),
        Step("38_7_0", Use("OpenBtn0", BottlePhoto)),
        Step("38_7_0", Pass),
        Step("38_7_0", Click("GetMc0")),
        Step("38_8", Use("OpenBtn0", Card)),
        Step("38_8_0", Clue("Dovra_38_GameInfo0")),
        Step("38_8", Click("GetMc0")),
        Step("38_6_0", Clue("Dovra_38_GameInfo1")),
        Step("38_6", Click("GetMc0")),
        Step("38_1", Use("OpenBtn0", Key)),
        Step("38_1_0", Pass),
        Step("38", Click("Next")),
    ];
}
