using static Dovra_46;
using static Latchlight.AllStep;

static class Dovra_46_Steps
{
    public static List<RoomStep> All =>
    [
        Step("46_0", Click("GetMc0")),
        Step("46_0", Click("GetMc1")),
        Step("46_1", Click("GetMc0")),
        Step("46_2", Use("OpenBtn1", Knob)),
        Step("46_2", Use("OpenBtn0", SlideWheel)),
        Step("46_2", Click("OpenBtn1")),
        Step("46_4", Click("GetMc0")),
        Step("46_5", Use("OpenBtn0", Butterfly)),
        Step("46_5", Click("GetMc0")),
        Step("46_3", Click("GetMc1")),
        Step("46_4", Use("OpenBtn0", PhotoPiece), Pass),
        Step("46_4", Click("GetMc1")),
        Step("tool_0", Use("OpenBtn0", WindingKey)),
        Step("46_3", Use("OpenBtn0", WoundMouse)),
        Step("46_3", Click("GetMc0")),
        Step("46_6_0", Clue("Dovra_46_GameInfo0")),
        Step("46_6", Click("GetMc0")),
        Step("tool_1", Use("OpenBtn0", Cable)),
        Step("46_1", Use("OpenBtn0", DiskWithCable)),
        Step("46_1_0", Click("OpenBtn0")),
        Step("46_1_0", Click("OpenBtn1")),
        Step("46_1_0", Pass),
        Step("46_7_0", Clue("Dovra_46_GameInfo1")),
        Step("46", Click("Next0")),
    ];
}
