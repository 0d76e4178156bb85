using static Birsk_39;
using static Latchlight.AllStep;

static class Birsk_39_Steps
{
    public static List<RoomStep> All =>
    [
        Step("39_0", Click("GetMc0")),
        Step("39_1_0", Use("OpenBtn0", Key)),
        Step("39_1", Click("GetMc0")),
        Step("39_1", Click("GetMc1")),
        Step("39_2", Use("OpenBtn0", Lamp)),
        Step("39_4", Click("GetMc0")),
        Step("39_3", Use("OpenBtn0", MapPiece), Pass, Click("GetMc0")),
        Step("39_5", Use("OpenBtn0", Boat), Pass, Click("GetMc0")),
        Step("39_6", Use("OpenBtn0", Ray)),
        Step("39", Click("Next0")),
    ];
}
