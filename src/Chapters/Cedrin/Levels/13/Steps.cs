using static Cedrin_13;
using static Latchlight.AllStep;

// The main view decides which of the steps 0 to 10 are open. They needn't follow in order.
static class Cedrin_13_Steps
{
    public static List<RoomStep> All =>
    [
        Step("13", Call("GoToRoomPart", 0), Click("Goto0")),
        Step("13", Call("GoToRoomPart", 1), Click("Goto1")),
        Step("13", Call("GoToRoomPart", 2), Click("Goto2")),
        Step("13", Call("GoToRoomPart", 3), Click("Goto3")),
        Step("13", Call("GoToRoomPart", 4), Click("Goto4")),
        Step("13", Call("GoToRoomPart", 5), Click("Goto5")),
        Step("13", Call("GoToRoomPart", 6)),
        Step("13", Call("GoToRoomPart", 7), Click("Goto6")),
        Step("13", Call("GoToRoomPart", 8), Click("Goto7")),
        Step("13", Call("GoToRoomPartFindIronWire", 4), Click("Goto10")),
        Step("13", Clue("item7Show")),
        Step("13_0", Click("GetMc0")),
        Step("13_2", Click("GetMc0")),
        Step("13_3", Use("OpenBtn0", Hammer)),
        Step("13_3", Click("GetMc0")),
        Step("13_5", Click("GetMc0")),
        Step("13_6", Click("GetMc0")),
        Step("13_7", Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", Seed)),
        Step("13_4", Use("OpenBtn0", Loaded)),
        Step("13_10", Click("GetMc0")),
        Step("13_1_0", Use("OpenBtn0", Wire)),
        Step("13_1", Click("GetMc0")),
        Step("tool_1", Use("OpenBtn0", Piece)),
        Step("13_8", Click("GetMc0")),
        Step("13_9", Use("OpenBtn0", Key)),
        Step("13", Click("Next0")),
    ];
}
