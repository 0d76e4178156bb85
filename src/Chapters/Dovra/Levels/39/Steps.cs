using static Dovra_39;
using static Latchlight.AllStep;

static class Dovra_39_Steps
{
    public static List<RoomStep> All =>
    [
        Step("39_0", Clue("Dovra_39_GameInfo1")),
        Step("39_1_0", Click("OpenBtn0")),
        Step("39_1_0", Clue("Dovra_39_GameInfo1")),
        Step("39_1_0", Pass),
        Step("39_1", Click("GetMc0")),
        Step("39_8", Call("DoHit", 0)),
        Step("39_2", Use("OpenBtn0", Fuse)),
        Step("39_7", Clue("Dovra_39_GameInfo4")),
        Step("39_3", Click("OpenBtn0")),
        Step("39_3", Click("GetMc0")),
        Step("39_4", Use("OpenBtn0", Receiver)),
        Step("39_4_0", Clue("Dovra_39_GameInfo0")),
        Step("39_5", Use("OpenBtn0", Coin)),
        Step("39_5_0", Clue("Dovra_39_GameInfo2")),
        Step("39_8", Clue("Dovra_39_GameInfo2"), Call("DoHit", 1)),
        Step("39_4", Use("OpenBtn1", Cassette)),
        Step("39_3", Use("OpenBtn1", Story)),
        Step("39_3", Click("GetMc1")),
        Step("tool_0", Use("OpenBtn0", Honey)),
        Step("39", Use("OpenBtn0", HoneyMilk)),
        Step("39_6", Use("OpenBtn0", DoorButton)),
        Step("39_6_0", Pass),
        Step("39", Click("Next")),
    ];
}
