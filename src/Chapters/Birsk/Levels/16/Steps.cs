using static Birsk_16;
using static Latchlight.AllStep;

static class Birsk_16_Steps
{
    public static List<RoomStep> All =>
    [
        Step("16_2", Click("GetMc0")),
        Step("16_1", Click("OpenBtn0")),
        Step("16_1", Click("GetMc0")),
        Step("16_0", Click("GetMc0")),
        Step("16_0", Use("OpenBtn0", Towel)),
        Step("16_3", Use("OpenBtn0", LongHand)),
        Step("16_3", Use("OpenBtn0", ShortHand)),
        Step("16_3", Clue("Birsk_16_GameInfo0")),
        Step("16_3", Click("GetMc0")),
        Step("16_4", Use("OpenBtn0", LockerKey)),
        Step("16_4", Click("GetMc0")),
        Step("16_5", Use("OpenBtn0", Plug)),
        Step("16_5", Click("OpenBtn1")),
        Step("16_5", Click("OpenBtn2")),
        Step("16_5", Click("GetMc0")),
        Step("16_6", Use("OpenBtn0", Tag)),
        Step("16", Click("Next")),
    ];
}
