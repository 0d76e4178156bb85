using static Cedrin_53;
using static Latchlight.AllStep;

static class Cedrin_53_Steps
{
    public static List<RoomStep> All =>
    [
        Step("53", Click("OpenBtn0")),
        Step("53_1", Click("GetMc0")),
        Step("53_2", Use("OpenBtn0", Sailor)),
        Step("53_2", Pass),
        Step("53_2", Click("GetMc0")),
        Step("53_2", Click("GetMc1")),
        Step("53_3", Use("OpenBtn0", Skate)),
        Step("53_4", Use("OpenBtn0", Skate)),
        Step("53_6", Visit),
        Step("53_0_0", Clue("Cedrin_53_GameInfo0")),
        Step("53_0", Click("GetMc0")),
        Step("53", Use("OpenBtn1", Scarf)),
        Step("53_8", Click("GetMc0")),
        Step("53_5", Use("OpenBtn0", Shears)),
        Step("53_5", Click("GetMc0")),
        Step("53_7", Use("OpenBtn0", Bell)),
        Step("53", Click("OpenBtn2")),
        Step("53_9", Clue("Cedrin_53_GameInfo3")),
        Step("53", Click("Next")),
    ];
}
