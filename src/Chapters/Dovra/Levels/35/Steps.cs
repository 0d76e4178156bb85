using static Dovra_35;
using static Latchlight.AllStep;

static class Dovra_35_Steps
{
    public static List<RoomStep> All =>
    [
        Step("35_0", Click("GetMc0")),
        Step("35_1", Click("OpenBtn0")),
        Step("35_1", Use("OpenBtn1", Net)),
        Step("35_2_0", Clue("Dovra_35_GameInfo0")),
        Step("35_2", Click("GetMc0")),
        Step("35_0", Use("OpenBtn0", Snowflake)),
        Step("35_0_0", Pass),
        Step("35_0", Click("GetMc1")),
        Step("35_3", Clue("Dovra_35_GameInfo2"), Call("DoHit", 0)),
        Step("35_4", Use("OpenBtn0", Crank)),
        Step("35_4", Click("GetMc0")),
        Step("35_4_0", Use("OpenBtn0", WoodenCloud)),
        Step("35_4_0", Pass),
        Step("35_4", Click("GetMc1")),
        Step("35_3", Clue("Dovra_35_GameInfo3"), Call("DoHit", 1)),
        Step("35_5", Use("OpenBtn0", Tube)),
        Step("35_5", Pass),
        Step("35_5", Click("GetMc0")),
        Step("35_3", Clue("Dovra_35_GameInfo4"), Call("DoHit", 2)),
        Step("35", Click("Next")),
    ];
}
