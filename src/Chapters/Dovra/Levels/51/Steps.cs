using static Dovra_51;
using static Latchlight.AllStep;

static class Dovra_51_Steps
{
    public static List<RoomStep> All =>
    [
        Step("51_1", Click("GetMc0")),
        Step("51_2", Click("OpenBtn0")),
        Step("51_2", Click("GetMc0")),
        Step("51_0", Use("OpenBtn0", Moon)),
        Step("51_4_1", Click("OpenBtn0")),
        Step("51_4_1", Click("GetMc0")),
        Step("51_4_1", Click("OpenBtn1")),
        Step("51_4_1", Click("GetMc1")),
        Step("51_3_0", Use("OpenBtn0", Lens)),
        Step("51_1_0", Clue("Dovra_51_GameInfo0")),
        Step("51_1", Click("GetMc1")),
        Step("51_0", Use("OpenBtn1", Sun)),
        Step("51_6", Click("GetMc0")),
        Step("51_5", Use("OpenBtn0", RoundBrush)),
        Step("51_5", Use("OpenBtn0", FlatBrush)),
        Step("51_5", Use("OpenBtn0", ThinBrush)),
        Step("51_5", Clue("Dovra_51_GameInfo6")),
        Step("51_4_0", Clue("Dovra_51_GameInfo2")),
        Step("51_4", Click("GetMc0")),
        Step("51_6", Use("OpenBtn0", Switch)),
        Step("51_6", Call("OnTipsStep", 0)),
        Step("51_6", Click("GetMc1")),
        Step("51_6", Call("OnStepsGoto1", 0)),
        Step("51_6_1", Use("OpenBtn0", ZipPull)),
        Step("51_6_1", Click("GetMc0")),
        Step("51_6", Call("OnSeePassWord", 0)),
        Step("51_6", Call("OnStepsGoto0", 0)),
        Step("51_6_0", Clue("Dovra_51_GameInfo3")),
        Step("51_6_0", Click("GetMc0")),
        Step("51_6", Call("OnStepsGoto2", 0)),
        Step("51_6_2", Use("OpenBtn0", Key)),
        Step("51", Click("Next0")),
    ];
}
