using static Cedrin_05;
using static Latchlight.AllStep;

static class Cedrin_05_Steps
{
    public static List<RoomStep> All =>
    [
        Step("05_0", Click("GetMc0")),
        Step("05_1", Click("GetMc0")),
        Step("05_2", Click("GetMc0")),
        Step("05_2", Click("GetMc2")),
        Step("05_3_0", Clue("Cedrin_05_GameInfo0")),
        Step("05_3", Click("GetMc0")),
        Step("05_3", Click("OpenBtn0")),
        Step("05_3", Click("GetMc1")),
        Step("05_4", Use("OpenBtn0", Arm)),
        Step("05_4", Use("OpenBtn1", Ribbon)),
        Step("05_4", Use("OpenBtn2", WindingKey)),
        Step("05_4", Click("GetMc0")),
        Step("05_2_0", Use("OpenBtn0", Couple)),
        Step("05_2_0", Pass),
        Step("05_2", Click("GetMc1")),
        Step("05_5", Use("OpenBtn0", LongHand)),
        Step("05_5_0", Clue("Cedrin_05_GameInfo1")),
        Step("05_5", Click("GetMc0")),
        Step("05_6", Use("OpenBtn0", Key)),
        Step("05", Click("Next0")),
    ];
}
