using static Birsk_38;
using static Latchlight.AllStep;

static class Birsk_38_Steps
{
    public static List<RoomStep> All =>
    [
        Step("38_0", Click("GetMc1")),
        Step("38_1", Click("GetMc0")),
        Step("38_2", Use("OpenBtn0", Candle)),
        Step("38_2", Use("OpenBtn1", Paper)),
        Step("38_2", Pass, Click("GetMc0")),
        Step("38_3", Click("OpenBtn0"), Click("GetMc0")),
        Step("38_4_0", Use("OpenBtn0", Key)),
        Step("38_4", Click("GetMc0")),
        Step("38_5", Click("GetMc0")),
        Step("38_0", Use("OpenBtn0", Bottle), Clue("Birsk_38_GameInfo0"), Click("GetMc0")),
        Step("38_6", Use("OpenBtn0", Handle)),
        Step("38", Click("Next0")),
    ];
}
