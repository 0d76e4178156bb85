using static Birsk_34;
using static Latchlight.AllStep;

static class Birsk_34_Steps
{
    public static List<RoomStep> All =>
    [
        Step("34_0", Click("OpenBtn0")),
        Step("34_1_0", Clue("Birsk_34_GameInfo0")),
        Step("34_1", Click("GetMc0")),
        Step("34_3", Use("OpenBtn0", Spray)),
        Step("34_4_0", Clue("Birsk_34_GameInfo1")),
        Step("34_4", Click("GetMc0")),
        Step("34_2", Use("OpenBtn0", Shears)),
        Step("34_3", Use("OpenBtn1", Trowel)),
        Step("34_3_0", Use("OpenBtn0", Cherries)),
        Step("34_3_0", Click("GetMc0")),
        Step("34_5", Use("OpenBtn0", Handle)),
        Step("34_5", Click("GetMc0")),
        Step("34_6", Use("OpenBtn0", DoorKey)),
        Step("34", Click("Next0")),
    ];
}
