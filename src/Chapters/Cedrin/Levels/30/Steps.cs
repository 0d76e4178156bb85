using static Cedrin_30;
using static Latchlight.AllStep;

static class Cedrin_30_Steps
{
    public static List<RoomStep> All =>
    [
        Step("30_0", Click("GetMc0")),
        Step("30_1", Click("GetMc0")),
        Step("30_2", Click("GetMc0")),
        Step("30_3", Visit),
        Step("30_4", Use("OpenBtn1", Drum)),
        Step("30_4", Use("OpenBtn0", Lute)),
        Step("30_4", Use("OpenBtn2", Flute)),
        Step("30_4", Clue("Cedrin_30_GameInfo2")),
        Step("30_5_0", Clue("Cedrin_30_GameInfo1")),
        Step("30_7", Visit),
        Step("30_5_1", Clue("Cedrin_30_GameInfo0")),
        Step("30_5_1", Click("GetMc0")),
        Step("30_5_1", Click("GetMc1")),
        Step("30_5_1", Click("OpenBtn0")),
        Step("30_5_2", Click("OpenBtn0")),
        Step("30_5_2", Click("GetMc0")),
        Step("30_6", Click("GetMc0")),
        Step("30_0", Use("OpenBtn0", PipersHead)),
        Step("30_0", Click("GetMc1")),
        Step("30_3", Use("OpenBtn0", WoodenGoose)),
        Step("30_3", Click("GetMc0")),
        Step("30_6", Use("OpenBtn0", Broom)),
        Step("30_6", Use("OpenBtn1", Map)),
        Step("30_6", Use("OpenBtn1", ClayGeese)),
        Step("30_6_0", Pass),
    ];
}
