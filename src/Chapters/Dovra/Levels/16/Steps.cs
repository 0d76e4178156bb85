using static Dovra_16;
using static Latchlight.AllStep;

static class Dovra_16_Steps
{
    public static List<RoomStep> All =>
    [
        Step("16", Click("OpenBtn0")),
        Step("16_0", Click("GetMc0")),
        Step("16_5", Clue("Dovra_16_GameInfo2")),
        Step("16_5", Click("GetMc0")),
        Step("16_3", Clue("Dovra_16_GameInfo1")),
        Step("16_3", Click("GetMc1")),
        Step("16_1", Use("OpenBtn0", Lever)),
        Step("16_1_1", Clue("Dovra_16_GameInfo3")),
        Step("16_1_1", Click("GetMc0")),
        Step("16_1_0", Clue("Dovra_16_GameInfo0")),
        Step("16_1", Click("GetMc1")),
        Step("16_2", Use("OpenBtn0", Screwdriver)),
        Step("16_2_0", Use("OpenBtn0", Badges), Pass),
        Step("16_2", Click("GetMc0")),
        Step("16_3", Use("OpenBtn0", WindKey)),
        Step("16_3", Click("GetMc0")),
        Step("16_4_0", Use("OpenBtn1", Postcard)),
        Step("16_4_0", Use("OpenBtn0", MirrorPane), Pass),
        Step("16_4", Click("GetMc0")),
        Step("16_5", Use("OpenBtn0", Knife)),
        Step("16_5", Click("GetMc1")),
        Step("16_0", Use("OpenBtn0", Knife)),
        Step("16_0_0", Use("OpenBtn0", Key)),
        Step("16_0", Click("Next0")),
    ];
}
