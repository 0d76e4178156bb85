using static Cedrin_51;
using static Latchlight.AllStep;

static class Cedrin_51_Steps
{
    public static List<RoomStep> All =>
    [
        Step("51", Click("OpenBtn0")),
        Step("51_2", Clue("Cedrin_51_GameInfo6"), Pass, Click("GetMc0")),
        Step("51", Clue("Cedrin_51_GameInfo9"), Call("Room51GoToRoomPart4", 0)),
        Step("51_4", Use("OpenBtn0", Handle)),
        Step("51", Clue("Cedrin_51_GameInfo4"), Call("Room51GoToRoomPart5", 0)),
        Step("51_5", Click("GetMc0")),
        Step("51_5", Click("GetMc1")),
        Step("51", Clue("Cedrin_51_GameInfo4"), Call("Room51GoToMainRoomUseHoe", 2)),
        Step("51", Clue("Cedrin_51_GameInfo2"), Click("OpenBtn0")),
        Step("51_0", Clue("Cedrin_51_GameInfo5")),
        Step("51_0_1", Click("OpenBtn0")),
        Step("51_0_1", Click("OpenBtn1")),
        Step("51_0_1", Click("OpenBtn2")),
        Step("51_0_1", Click("OpenBtn3")),
        Step("51_0_0_0", Clue("Cedrin_51_GameInfo1")),
        Step("51_0_0_1", Clue("Cedrin_51_GameInfo1")),
        Step("51_0_0_2", Clue("Cedrin_51_GameInfo1")),
        Step("51_0_0_3", Clue("Cedrin_51_GameInfo1")),
        Step("51_0", Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", Claw)),
        Step("51", Clue("Cedrin_51_GameInfo3"), Call("Room51GoToRoomPart3", 0)),
        Step("51", Clue("Cedrin_51_GameInfo3"), Call("Room51GoToRoomPart3_0", 0)),
        Step("51_3", Pass),
        Step("tool_1", Click("GetMc0")),
        Step("51_1", Clue("Cedrin_51_GameInfo11")),
        Step("51", Clue("Cedrin_51_GameInfo13"), Call("Room51GoToRoomPart5", 0)),
        Step("51_5", Use("OpenBtn0", Key)),
        Step("51_5_0_0", Clue("Cedrin_51_GameInfo0")),
        Step("51_5_0", Click("Next0")),
    ];
}
