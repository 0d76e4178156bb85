using static Ambrel_47;
using static Latchlight.AllStep;

static class Ambrel_47_Steps
{
    public static List<RoomStep> All =>
    [
        Step("47_0", Click("GetMc0")),
        Step("47_2", Click("GetMc0")),
        Step("47_3", Use("OpenBtn0", Bone), Click("GetMc0")),
        Step("47_4_0", Clue("Ambrel_47_GameInfo2")),
        Step("47_4_1", Pass),
        Step("47_0", Click("GetMc1")),
        Step("47_5", Use("OpenBtn0", Scissors)),
        Step("47_5_0", Clue("Ambrel_47_GameInfo0")),
        Step("47_5", Click("GetMc0")),
        Step("47_1", Visit),
        Step("47_2_0", Clue("Ambrel_47_GameInfo1")),
        Step("47_2", Click("GetMc1")),
        Step("47_6", Click("OpenBtn0")),
        Step("47_6_0", Use("OpenBtn0", Buttons), Pass),
        Step("47", Click("Next0")),
    ];
}
