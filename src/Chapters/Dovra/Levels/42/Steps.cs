using static Dovra_42;
using static Latchlight.AllStep;

static class Dovra_42_Steps
{
    public static List<RoomStep> All =>
    [
        Step("42_0", Click("OpenBtn0"), Click("OpenBtn1"), Click("OpenBtn2")),
        Step("42_1", Use("OpenBtn0", Reel), Click("OpenBtn1")),
        Step("42_7", Use("OpenBtn0", Cable)),
        Step("42_7", Pass),
        Step("42_7", Click("GetMc0")),
        Step("42_7", Click("GetMc1")),
        Step("42_2", Use("OpenBtn0", Crank)),
        Step("42_2_0", Use("OpenBtn0", Plug)),
        Step("42_2_0", Pass),
        Step("42_2_1", Clue("Dovra_42_GameInfo0")),
        Step("42_2", Click("OpenBtn1")),
        Step("42_3", Click("OpenBtn3")),
        Step("42_4", Clue("Dovra_42_GameInfo1")),
        Step("42_5_0", Clue("Dovra_42_GameInfo2")),
        Step("42_5", Click("GetMc0")),
        Step("42_6", Use("OpenBtn0", Handle)),
        Step("42", Click("Next0")),
    ];
}
