using static Ambrel_35;
using static Latchlight.AllStep;

static class Ambrel_35_Steps
{
    public static List<RoomStep> All =>
    [
        Step("35_0", Click("GetMc0")),
        Step("35_1", Use("OpenBtn0", Bone)),
        Step("35_1", Click("GetMc0")),
        Step("35_2", Click("OpenBtn0")),
        Step("35_2", Use("OpenBtn1", Disc)),
        Step("35_3", Clue("Ambrel_35_GameInfo3")),
        Step("35_3", Click("GetMc0")),
        Step("35_4", Use("OpenBtn0", ZipPull)),
        Step("35_4", Click("GetMc0")),
        Step("35_5_0", Use("OpenBtn0", Knob)),
        Step("35_6", Click("OpenBtn0")),
        Step("35_6", Click("GetMc0")),
        Step("35_7", Use("OpenBtn0", WindingKey)),
        Step("35", Click("Next")),
    ];
}
