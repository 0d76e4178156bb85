using static Cedrin_43;
using static Latchlight.AllStep;

static class Cedrin_43_Steps
{
    public static List<RoomStep> All =>
    [
        Step("43_0", Click("GetMc0")),
        Step("43_0", Click("GetMc0")),
        Step("43_0", Click("GetMc1")),
        Step("43_1", Use("OpenBtn0", Knife)),
        Step("43_1", Click("GetMc0")),
        Step("43_2", Click("GetMc0")),
        Step("43_2", Click("GetMc1")),
        Step("43_2", Click("GetMc2")),
        Step("tool_0", Use("OpenBtn0", Corkscrew)),
        Step("tool_2", Use("OpenBtn0", Candle)),
        Step("tool_2", Use("OpenBtn0", Matches)),
        Step("43_3", Use("OpenBtn0", LitLantern)),
        Step("43_3", Pass),
        Step("43_3", Click("GetMc0")),
        Step("tool_1_0", Clue("Cedrin_43_GameInfo0")),
        Step("tool_1", Click("GetMc0")),
        Step("43_4", Use("OpenBtn0", Brush)),
        Step("43_4_0", Pass),
        Step("43_4", Click("GetMc0")),
        Step("tool_3", Use("OpenBtn0", Mouthpiece)),
        Step("43_5", Use("OpenBtn0", WholeHorn)),
        Step("43", Click("Next0")),
    ];
}
