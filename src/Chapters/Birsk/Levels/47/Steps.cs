using static Birsk_47;
using static Latchlight.AllStep;

static class Birsk_47_Steps
{
    public static List<RoomStep> All =>
    [
        Step("47_0", Click("GetMc0")),
        Step("47_0", Click("GetMc1")),
        Step("47_3", Use("OpenBtn0", Plank)),
        Step("47_3", Click("GetMc0")),
        Step("47_4", Use("OpenBtn0", ShopSign)),
        Step("tool_0", Use("OpenBtn0", Handle)),
        Step("47_2_1", Use("OpenBtn0", Chisel), Click("GetMc0")),
        Step("47_2_0", Clue("Birsk_47_GameInfo1")),
        Step("47_2", Click("GetMc0")),
        Step("47_5", Clue("Birsk_47_GameInfo0"), Click("GetMc0")),
        Step("47_6_0", Use("OpenBtn0", Egg), Pass),
        Step("47_6", Click("GetMc0")),
        Step("47_0_0", Use("OpenBtn0", Rooster), Pass),
        Step("47_0", Click("GetMc2")),
        Step("47_7", Use("OpenBtn0", Key)),
        Step("47", Click("Next0")),
    ];
}
