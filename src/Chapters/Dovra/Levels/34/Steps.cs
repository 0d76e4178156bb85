using static Dovra_34;
using static Latchlight.AllStep;

static class Dovra_34_Steps
{
    public static List<RoomStep> All =>
    [
        Step("34_0", Click("OpenBtn0")),
        Step("34_0", Click("GetMc0")),
        Step("34_0", Click("GetMc1")),
        Step("34_1", Use("OpenBtn0", Cutter)),
        Step("34_1", Click("GetMc0")),
        Step("34_2", Use("OpenBtn0", Ferry)),
        Step("34_2", Clue("Dovra_34_GameInfo1")),
        Step("34_2_0", Call("DoHit", 0)),
        Step("34_3_0", Clue("Dovra_34_GameInfo0")),
        Step("34_3", Click("GetMc0")),
        Step("34_4", Use("OpenBtn0", Plug)),
        Step("34_4_0", Pass),
        Step("34_4", Click("GetMc0")),
        Step("34_3", Use("OpenBtn0", Corn)),
        Step("34_3", Click("GetMc1")),
        Step("34_5", Use("OpenBtn0", House)),
        Step("34_5", Use("OpenBtn1", NestHouse)),
        Step("34_5", Pass),
        Step("34_5", Click("GetMc0")),
        Step("34_6", Use("OpenBtn0", Key)),
        Step("34", Click("Next")),
    ];
}
