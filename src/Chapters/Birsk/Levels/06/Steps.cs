using static Birsk_06;
using static Latchlight.AllStep;

static class Birsk_06_Steps
{
    public static List<RoomStep> All =>
    [
        Step("06_0", Click("GetMc0")),
        Step("06_1", Use("OpenBtn0", Screwdriver)),
        Step("06_1", Click("GetMc0")),
        Step("06_1", Click("GetMc1")),
        Step("06_7", Visit),
        Step("06_0_0", Use("OpenBtn0", Wheel), Clue("Birsk_06_GameInfo0")),
        Step("06_0", Click("GetMc1")),
        Step("06_4", Click("OpenBtn0"), Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", Horsehair)),
        Step("06_4", Use("OpenBtn0", Brush)),
        Step("06_5", Use("OpenBtn0", RabbitHand), Clue("Birsk_06_GameInfo1"), Click("GetMc0")),
        Step("06_3_0", Use("OpenBtn0", Tail), Pass),
        Step("06_3", Click("GetMc0")),
        Step("06_2", Use("OpenBtn0", WindingKey), Click("GetMc0")),
        Step("06_0", Use("OpenBtn0", Egg), Click("GetMc2")),
        Step("06_6", Use("OpenBtn0", PullRing), Pass),
        Step("06_8", Use("OpenBtn0", DoorKey)),
    ];
}
