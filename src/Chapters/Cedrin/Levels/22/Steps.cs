using static Cedrin_22;
using static Latchlight.AllStep;

static class Cedrin_22_Steps
{
    public static List<RoomStep> All =>
    [
        Step("22", Click("GetMc0")),
        Step("22_1", Use("OpenBtn0", Shears)),
        Step("22_2", Use("OpenBtn0", Wreath)),
        Step("22_2", Click("GetMc0")),
        Step("22_3", Visit),
        Step("22_3", Click("GetMc0")),
        Step("22_4", Use("OpenBtn0", Salamander)),
        Step("22_4_0", Clue("Cedrin_22_GameInfo0")),
        Step("22_4_1_0", Pass),
        Step("22_4_1", Click("GetMc0")),
        Step("22_0", Use("OpenBtn0", LionHead)),
        Step("22_0", Click("GetMc0")),
        Step("22_5_0", Use("OpenBtn0", Hares)),
        Step("22_5_0", Pass),
        Step("22", Click("Next0")),
    ];
}
