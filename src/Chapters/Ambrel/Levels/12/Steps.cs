using static Ambrel_12;
using static Latchlight.AllStep;

static class Ambrel_12_Steps
{
    public static List<RoomStep> All =>
    [
        Step("12_0", Click("GetMc0")),
        Step("12_0", Click("GetMc1")),
        Step("12_1", Visit),
        Step("12_1", Click("GetMc0")),
        Step("12_2", Use("OpenBtn0", WindingKey)),
        Step("12_8", Use("OpenBtn0", Candles), Pass),
        Step("12_3", Click("OpenBtn0")),
        Step("12_7", Use("OpenBtn0", Shovel)),
        Step("12_4", Click("GetMc0")),
        Step("12_6_0", Clue("Ambrel_12_GameInfo2")),
        Step("12_6", Click("GetMc0")),
        Step("12_9", Use("OpenBtn0", MoonSweet)),
        Step("12_9", Use("OpenBtn0", StarSweet)),
        Step("12_9", Pass),
        Step("12", Click("Next")),
    ];
}
