using static Cedrin_12;
using static Latchlight.AllStep;

static class Cedrin_12_Steps
{
    public static List<RoomStep> All =>
    [
        Step("12_0", Click("GetMc0")),
        Step("12_1", Use("OpenBtn0", Crank)),
        Step("12_2", Pass, Click("GetMc0")),
        Step("12_3", Click("OpenBtn0"), Click("GetMc0")),
        Step("12_4", Click("OpenBtn0"), Click("GetMc0")),
        Step("12_5", Use("OpenBtn0", Mouse), Pass, Click("GetMc0")),
        Step("12_6", Click("OpenBtn0"), Use("OpenBtn1", Knob), Click("OpenBtn2")),
        Step("12_7", Click("OpenBtn0"), Click("GetMc0")),
        Step("12_8", Use("OpenBtn0", Fish), Use("OpenBtn1", Bell), Use("OpenBtn2", Wool)),
        Step("12_8_0", Use("OpenBtn0", Moon)),
    ];
}
