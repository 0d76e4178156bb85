using static Ambrel_27;
using static Latchlight.AllStep;

static class Ambrel_27_Steps
{
    public static List<RoomStep> All =>
    [
        Step("27_0", Visit),
        Step("27_0", Click("GetMc0")),
        Step("27_1_0", Clue("Ambrel_27_GameInfo0")),
        Step("27_1", Click("OpenBtn0")),
        Step("27_1_1", Use("OpenBtn0", Badge), Click("GetMc0")),
        Step("27_2", Use("OpenBtn0", Milk), Click("OpenBtn1")),
        Step("27_3", Use("OpenBtn0", Heart)),
        Step("27_3_0", Pass),
        Step("27_3", Click("GetMc0")),
        Step("27_1_2", Use("OpenBtn0", Mouth), Pass),
        Step("27_1", Click("OpenBtn1")),
        Step("27_4_0", Clue("Ambrel_27_GameInfo1"), Click("GetMc0")),
        Step("27_4_1", Use("OpenBtn0", Key)),
        Step("27_4_2_0", Pass),
        Step("27_4_2", Click("GetMc0")),
        Step("27_4_3_0", Clue("Ambrel_27_GameInfo2")),
        Step("27_4_3", Click("GetMc0")),
        Step("27_5", Use("OpenBtn0", Dummy)),
        Step("27", Click("Next")),
    ];
}
