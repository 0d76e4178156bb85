using static Dovra_53;
using static Latchlight.AllStep;

static class Dovra_53_Steps
{
    public static List<RoomStep> All =>
    [
        Step("53_0", Click("GetMc0")),
        Step("53_0", Click("GetMc1")),
        Step("53_1", Click("OpenBtn0")),
        Step("53_1", Click("GetMc0")),
        Step("53", Use("OpenBtn0", Bone)),
        Step("53_7", Click("GetMc0")),
        Step("53_1", Use("OpenBtn1", RoundKey)),
        Step("53_1", Use("OpenBtn1", SquareKey)),
        Step("53_1", Click("GetMc1")),
        Step("53_2", Click("GetMc0")),
        Step("53_3", Click("OpenBtn0")),
        Step("53_3", Use("OpenBtn1", Wheel)),
        Step("53_3_0", Clue("Dovra_53_GameInfo0")),
        Step("53_3", Click("GetMc0")),
        Step("53_2_0", Use("OpenBtn0", Stone)),
        Step("53_2_0", Pass),
        Step("53_2", Click("GetMc1")),
        Step("53_4", Use("OpenBtn0", Blank)),
        Step("53_5", Clue("Dovra_53_GameInfo1")),
        Step("53_5", Click("GetMc0")),
        Step("53_6_0", Use("OpenBtn0", GiantKey)),
        Step("53_6_0_0", Pass),
        Step("53", Click("Next0")),
    ];
}
