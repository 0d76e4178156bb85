using static Dovra_48;
using static Latchlight.AllStep;

static class Dovra_48_Steps
{
    public static List<RoomStep> All =>
    [
        Step("48_0", Click("OpenBtn0")),
        Step("48_0", Click("GetMc0")),
        Step("48_0", Click("GetMc1")),
        Step("48_0", Click("GetMc2")),
        Step("48_0", Click("GetMc3")),
        Step("48_0", Click("GetMc4")),
        Step("48_1", Click("OpenBtn0")),
        Step("48_1_0", Clue("Dovra_48_GameInfo1")),
        Step("48_1", Click("GetMc0")),
        Step("48_2_0", Clue("Dovra_48_GameInfo2")),
        Step("48_2", Click("GetMc0")),
        Step("48_2", Click("GetMc1")),
        Step("48_3", Use("OpenBtn0", Screwdriver), Click("GetMc0")),
        Step("48_3_0", Use("OpenBtn0", Fuse)),
        Step("48_3_0", Pass),
        Step("48_4", Clue("Dovra_48_finishgame"), Visit),
        Step("48_0_0", Use("OpenBtn0", Bulb)),
        Step("48_0_0", Clue("Dovra_48_GameInfo0")),
        Step("48_0", Click("GetMc5")),
        Step("48_5", Click("GetMc0")),
        Step("48_5", Use("OpenBtn0", Corn)),
        Step("48_5", Click("GetMc1")),
        Step("48_2", Use("OpenBtn0", Coin)),
        Step("48_2_1", Clue("Dovra_48_GameInfo3")),
        Step("48_2", Click("GetMc2")),
        Step("48_6", Use("OpenBtn0", Reels)),
        Step("48_6_0", Pass),
        Step("48", Click("Next0")),
    ];
}
