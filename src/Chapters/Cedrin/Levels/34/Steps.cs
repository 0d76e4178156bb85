using static Cedrin_34;
using static Latchlight.AllStep;

static class Cedrin_34_Steps
{
    public static List<RoomStep> All =>
    [
        Step("34_0", Click("OpenBtn0")),
        Step("34_2", Use("OpenBtn0", Needle), Click("OpenBtn1")),
        Step("34_3", Click("GetMc0")),
        Step("34_4", Use("OpenBtn0", Brooch), Click("OpenBtn1")),
        Step("34_1", Use("OpenBtn1", Button)),
        Step("34_1_0", Pass),
        Step("34_1", Click("GetMc1")),
        Step("34_5", Click("GetMc0")),
        Step("34_5_2", Use("OpenBtn0", Key)),
        Step("34_5_0", Visit),
        Step("34_3_0", Use("OpenBtn0", Wheel), Clue("Cedrin_34_GameInfo1")),
        Step("34_3", Click("GetMc2")),
        Step("tool_0", Use("OpenBtn0", Wool)),
        Step("34_0", Use("OpenBtn1", FullSpindle)),
        Step("34_5_1", Clue("Cedrin_34_GameInfo0")),
        Step("34_5", Click("OpenBtn1")),
        Step("34_6", Use("OpenBtn0", Nightcap), Click("GetMc0")),
        Step("34_7", Use("OpenBtn0", Sock)),
        Step("34", Click("Next")),
    ];
}
