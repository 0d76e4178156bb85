using static Birsk_51;
using static Latchlight.AllStep;

static class Birsk_51_Steps
{
    public static List<RoomStep> All =>
    [
        Step("51_0", Click("GetMc0")),
        Step("51_1", Click("GetMc1")),
        Step("51_1_0", Use("OpenBtn0", Strip), Pass),
        Step("51_2", Clue("info1"), Pass),
        Step("51_2", Click("GetMc0")),
        Step("51_2", Click("GetMc1")),
        Step("tool_1", Click("OpenBtn0")),
        Step("tool_2", Pass),
        Step("51", Click("OpenBtn0")),
        Step("51_3", Click("GetMc0")),
        Step("tool_3", Pass),
        Step("tool_3", Click("GetMc0")),
        Step("51_4_0", Use("OpenBtn0", OilJug)),
        Step("51_4", Clue("info2"), Use("OpenBtn0", Candle), Pass),
        Step("51", Click("Next")),
    ];
}
