using static Birsk_26;
using static Latchlight.AllStep;

static class Birsk_26_Steps
{
    public static List<RoomStep> All =>
    [
        Step("26_0_0", Pass),
        Step("26_3_0", Click(null)),
        Step("26_1_0", Clue("Birsk_26_GameInfo0")),
        Step("26_1", Click("GetMc0")),
        Step("26_2", Use("OpenBtn0", Flower)),
        Step("26_2", Click("GetMc0")),
        Step("26_3", Use("OpenBtn0", Sandalwood)),
        Step("26_3_1", Click("GetMc0")),
        Step("26_2_0", Use("OpenBtn0", BoxKey)),
        Step("26_2_0", Click("GetMc0")),
        Step("26_3_1", Use("OpenBtn0", Bracelet)),
        Step("26_3", Click("GetMc0")),
        Step("26_4", Use("OpenBtn0", Book)),
        Step("26_4", Pass),
        Step("26", Click("Next0")),
    ];
}
