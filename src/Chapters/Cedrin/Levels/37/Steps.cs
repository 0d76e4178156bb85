using static Cedrin_37;
using static Latchlight.AllStep;

static class Cedrin_37_Steps
{
    public static List<RoomStep> All =>
    [
        Step("37_0", Click("GetMc0")),
        Step("37_0", Click("GetMc1")),
        Step("37_3", Use("OpenBtn1", Crowbar)),
        Step("37_3", Click("GetMc0")),
        Step("37_3", Use("OpenBtn2", Crowbar)),
        Step("37_3", Click("GetMc1")),
        Step("37_2", Call("OnPassGame", 0)),
        Step("37_9", Click("GetMc0")),
        Step("37_9", Click("GetMc1")),
        Step("37_9", Click("GetMc2")),
        Step("37_9", Click("GetMc3")),
        Step("37_4", Use("OpenBtn0", ForkKey), Click("GetMc0")),
        Step("37_5", Use("OpenBtn0", CrownKey), Click("GetMc0")),
        Step("37_5", Click("OpenBtn0")),
        Step("37_6", Click("GetMc0")),
        Step("37_7", Clue("Cedrin_37_GameInfo0")),
        Step("37_7", Click("GetMc0")),
        Step("37_8", Use("OpenBtn0", Salt), Pass),
        Step("37", Click("Next0")),
    ];
}
