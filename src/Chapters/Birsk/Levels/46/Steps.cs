using static Birsk_46;
using static Latchlight.AllStep;

static class Birsk_46_Steps
{
    public static List<RoomStep> All =>
    [
        Step("46_0", Click("GetMc0")),
        Step("46_1", Click("GetMc0")),
        Step("46_2", Use("OpenBtn0", Water), Use("OpenBtn1", Brush)),
        Step("46_2_0", Clue("Birsk_46_GameInfo0")),
        Step("46_2", Click("OpenBtn2"), Click("GetMc0")),
        Step("46_3", Visit),
        Step("46_4_0", Clue("Birsk_46_GameInfo1"), Pass),
        Step("46_4", Use("OpenBtn0", SoftRing), Click("GetMc0")),
        Step("46_5", Use("OpenBtn0", FiredRing), Clue("Birsk_46_GameInfo2"), Click("GetMc0")),
        Step("46_6", Use("OpenBtn0", Key)),
        Step("46", Click("Next0")),
    ];
}
