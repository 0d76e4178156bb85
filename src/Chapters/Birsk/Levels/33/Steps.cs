using static Birsk_33;
using static Latchlight.AllStep;

static class Birsk_33_Steps
{
    public static List<RoomStep> All =>
    [
        Step("33_0", Click("GetMc0")),
        Step("33_1", Click("OpenBtn0")),
        Step("33_2", Use("OpenBtn0", Knife)),
        Step("33_2", Click("GetMc0")),
        Step("33_3_1_0", Clue("Birsk_33_GameInfo2")),
        Step("33_3_1", Click("GetMc0")),
        Step("33_3_0", Use("OpenBtn0", Magnet)),
        Step("33_3_0", Pass),
        Step("33_3", Click("GetMc0")),
        Step("33_4", Use("OpenBtn0", Pliers)),
        Step("33_5", Click("GetMc0")),
        Step("33_5", Clue("Birsk_33_GameInfo0")),
        Step("33_5", Click("GetMc1")),
        Step("33_6", Use("OpenBtn0", DoorKey)),
        Step("33", Click("Next0")),
    ];
}
