using static Birsk_18;
using static Latchlight.AllStep;

static class Birsk_18_Steps
{
    public static List<RoomStep> All =>
    [
        Step("18_3", Click("GetMc0")),
        Step("18_4", Click("OpenBtn0"), Use("OpenBtn1", RawBuns), Click("GetMc0")),
        Step("18_5", Use("OpenBtn0", Buns), Click("GetMc0")),
        Step("18_6_0", Use("OpenBtn0", Tile), Pass),
        Step("18_6", Click("GetMc0")),
        Step("18_0", Click("GetMc0")),
        Step("18_1", Use("OpenBtn0", Knife)),
        Step("18_2", Use("OpenBtn0", Sausage), Click("GetMc0")),
        Step("18_0", Use("OpenBtn0", Sun)),
        Step("18_0", Use("OpenBtn0", Moon)),
        Step("18_0", Click("GetMc1")),
        Step("tool_0", Pass),
        Step("tool_0", Click("GetMc0")),
        Step("18_7", Use("OpenBtn0", DoorKey)),
        Step("18", Click("Next0")),
    ];
}
