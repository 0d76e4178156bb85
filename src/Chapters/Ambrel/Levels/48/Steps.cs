using static Ambrel_48;
using static Latchlight.AllStep;

static class Ambrel_48_Steps
{
    public static List<RoomStep> All =>
    [
        Step("48_0", Visit),
        Step("48_2_0", Clue("Ambrel_48_GameInfo0")),
        Step("48_2_1", Click("OpenBtn1")),
        Step("48_0", Clue("Ambrel_48_GameInfo1"), Visit),
        Step("48_1_0", Clue("Ambrel_48_GameInfo1")),
        Step("48_1", Click("GetMc0")),
        Step("48_3_0", Use("OpenBtn0", Mint), Pass),
        Step("48_3", Click("GetMc0")),
        Step("48_2_1", Use("OpenBtn0", SquareBattery), Pass, Click("OpenBtn2")),
        Step("48_3", Click("GetMc1")),
        Step("48_4", Use("OpenBtn0", Remote), Click("GetMc0")),
        Step("48_5", Use("OpenBtn0", RoundBattery)),
        Step("48_5", Click("Next0")),
    ];
}
