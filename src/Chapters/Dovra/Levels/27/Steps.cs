using static Dovra_27;
using static Latchlight.AllStep;

static class Dovra_27_Steps
{
    public static List<RoomStep> All =>
    [
        Step("27_0", Click("GetMc0")),
        Step("27_0", Click("GetMc1")),
        Step("27_2", Click("GetMc0")),
        Step("27_7", Use("OpenBtn0", Ring)),
        Step("27_7", Use("OpenBtn1", HalfWheel)),
        Step("27_4", Click("GetMc0")),
        Step("27_3", Click("GetMc1")),
        Step("27_3", Use("OpenBtn0", Token), Click("GetMc0")),
        Step("27_2", Use("OpenBtn1", ZipPull), Click("GetMc1")),
        Step("27_4_0", Use("OpenBtn0", Scissors), Click("GetMc0")),
        Step("27_5", Use("OpenBtn0", Sock)),
        Step("27_5", Clue("Dovra_27_GameInfo1")),
        Step("27_1_0", Clue("Dovra_27_GameInfo0")),
        Step("27_1", Click("GetMc0")),
        Step("27_2", Use("OpenBtn0", Crank)),
        Step("27_6", Pass),
        Step("27", Click("Next0")),
    ];
}
