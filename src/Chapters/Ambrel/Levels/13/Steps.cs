using static Ambrel_13;
using static Latchlight.AllStep;

static class Ambrel_13_Steps
{
    public static List<RoomStep> All =>
    [
        Step("13_0", Click("GetMc0")),
        Step("13_1", Use("OpenBtn0", Sword), Click("GetMc0")),
        Step("13_2_0", Clue("Ambrel_13_GameInfo0")),
        Step("13_2", Click("GetMc0")),
        Step("13_0", Click("OpenBtn0"), Click("OpenBtn1")),
        Step("13_0_0", Use("OpenBtn0", Treasure), Click("GetMc0")),
        Step("13_3", Use("OpenBtn0", Ruby), Click("GetMc0")),
        Step("13_4", Use("OpenBtn0", Head), Pass, Click("GetMc0")),
        Step("13_5_0", Use("OpenBtn0", DoorKey)),
        Step("13_5", Click("Next0")),
    ];
}
