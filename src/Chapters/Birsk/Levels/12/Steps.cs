using static Birsk_12;
using static Latchlight.AllStep;

static class Birsk_12_Steps
{
    public static List<RoomStep> All =>
    [
        Step("12_0", Click("OpenBtn0"), Click("OpenBtn1"), Click("OpenBtn2"), Click("GetMc0")),
        Step("12_1", Use("OpenBtn0", Chimney), Click("GetMc0")),
        Step("12_3", Use("OpenBtn0", Wheel)),
        Step("12_2", Click("GetMc0")),
        Step("12_0", Use("OpenBtn3", Axe), Click("GetMc1")),
        Step("12_4", Use("OpenBtn0", Trunk), Click("GetMc0")),
        Step("12_5", Click("OpenBtn0"), Click("GetMc0")),
        Step("12_6", Use("OpenBtn0", Plank), Use("OpenBtn0", Hammer)),
        Step("12", Click("exit")),
    ];
}
