using static Birsk_27;
using static Latchlight.AllStep;

static class Birsk_27_Steps
{
    public static List<RoomStep> All =>
    [
        Step("27_0", Click("GetMc0")),
        Step("27_3_0", Use("OpenBtn0", Float), Pass, Click("GetMc0")),
        Step("27_1", Use("OpenBtn0", Pearl)),
        Step("27_1", Click("GetMc0")),
        Step("27_1", Click("GetMc1")),
        Step("27_2_0", Use("OpenBtn0", ChestKey)),
        Step("27_2", Click("GetMc0")),
        Step("27_2", Click("GetMc1")),
        Step("27_4", Use("OpenBtn0", Stone), Clue("Birsk_27_GameInfo0")),
        Step("27_0_0", Clue("Birsk_27_GameInfo3")),
        Step("27", Click("Next0")),
    ];
}
