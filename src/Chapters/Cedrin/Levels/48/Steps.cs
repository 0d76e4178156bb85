using static Cedrin_48;
using static Latchlight.AllStep;

static class Cedrin_48_Steps
{
    public static List<RoomStep> All =>
    [
        Step("48_0", Click("OpenBtn0")),
        Step("48_0", Click("GetMc0")),
        Step("48_5", Click("GetMc0")),
        Step("48_1", Use("OpenBtn0", Needle)),
        Step("48_1", Click("GetMc0")),
        Step("48_3", Use("OpenBtn1", DeskKey)),
        Step("48_3", Use("OpenBtn0", LidGrip)),
        Step("48_3", Click("GetMc0")),
        Step("48_3_0", Use("OpenBtn0", PullRing)),
        Step("48_3_0", Clue("Cedrin_48_GameInfo2")),
        Step("48_0_0", Clue("Cedrin_48_GameInfo0")),
        Step("48_0", Click("GetMc1")),
        Step("48_2", Click("OpenBtn0")),
        Step("48_2", Use("OpenBtn1", StoveKey)),
        Step("48_2", Click("GetMc0")),
        Step("48_4_0", Use("OpenBtn0", Grips)),
        Step("48_4_0", Clue("Cedrin_48_GameInfo1")),
        Step("48_4_1", Use("OpenBtn0", RingKey)),
        Step("48_3_1", Use("OpenBtn0", BranchPane)),
        Step("48_3_1", Pass),
        Step("48_3", Click("GetMc1")),
        Step("48_5", Use("OpenBtn0", Bottles)),
        Step("48_5", Clue("Cedrin_48_GameInfo3")),
        Step("48", Click("Next")),
    ];
}
