using static Ambrel_37;
using static Latchlight.AllStep;

static class Ambrel_37_Steps
{
    public static List<RoomStep> All =>
    [
        Step("37_2", Click("OpenBtn0"), Click("OpenBtn1")),
        Step("37_0", Use("OpenBtn0", Trowel), Click("GetMc0")),
        Step("37_1_0", Clue("Ambrel_37_GameInfo1")),
        Step("37_1", Click("GetMc0")),
        Step("37_1", Click("GetMc1")),
        Step("37_3", Use("OpenBtn0", Bulb)),
        Step("37_4", Clue("Ambrel_37_Open0"), Click("GetMc0")),
        Step("37_5", Use("OpenBtn0", Hook)),
        Step("37_5", Use("OpenBtn0", Worm)),
        Step("37_5", Click("GetMc0")),
        Step("37_6", Use("OpenBtn0", WindingKey), Click("OpenBtn0")),
        Step("37_7_0", Clue("Ambrel_37_GameInfo0")),
        Step("37_7", Click("GetMc0")),
        Step("37_8", Use("OpenBtn0", DoorKey)),
        Step("37", Click("Next")),
    ];
}
