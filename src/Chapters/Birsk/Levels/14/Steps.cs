using static Birsk_14;
using static Latchlight.AllStep;

static class Birsk_14_Steps
{
    public static List<RoomStep> All =>
    [
        Step("14_0", Click("GetMc0")),
        Step("14_1", Click("GetMc0")),
        Step("14_2", Use("OpenBtn0", Fish), Click("GetMc0")),
        Step("14_3", Use("OpenBtn0", Bowl), Click("GetMc0")),
        Step("14_3", Click("GetMc1")),
        Step("14_4", Use("OpenBtn0", Ray), Click("GetMc0")),
        Step("14_5", Use("OpenBtn0", Cabin), Pass, Click("GetMc0")),
        Step("14_6", Use("OpenBtn0", Ticket), Click("Next0")),
    ];
}
