using static Birsk_45;
using static Latchlight.AllStep;

static class Birsk_45_Steps
{
    public static List<RoomStep> All =>
    [
        Step("45_1", Click("OpenBtn0"), Clue("Birsk_45_GameInfo0")),
        Step("45_1_0", Click("GetMc0")),
        Step("45_0_0", Use("OpenBtn1", Pliers)),
        Step("45_2", Use("OpenBtn0", Crank)),
        Step("45", Click("GetMc0")),
        Step("45_3", Use("OpenBtn0", GreenKnob), Clue("Birsk_45_GameInfo1")),
        Step("45_4_0", Pass),
        Step("45_4_1", Visit, Click("GetMc0")),
        Step("45_5_0", Use("OpenBtn0", DoorKey)),
        Step("45_5", Click("Next0")),
    ];
}
