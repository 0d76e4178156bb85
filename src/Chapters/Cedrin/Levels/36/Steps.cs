using static Cedrin_36;
using static Latchlight.AllStep;

static class Cedrin_36_Steps
{
    public static List<RoomStep> All =>
    [
        Step("36_0", Click("GetMc0")),
        Step("36_0", Click("GetMc1")),
        Step("36_0_0", Clue("Cedrin_36_GameInfo0")),
        Step("36_5", Click("GetMc0")),
        Step("36_5_0", Use("OpenBtn0", Beetle)),
        Step("36_5_1", Pass, Click("GetMc0")),
        Step("36_1", Click("OpenBtn0")),
        Step("36_1", Click("GetMc0")),
        Step("36_2", Click("OpenBtn0")),
        Step("36_2", Click("GetMc0")),
        Step("tool_1", Use("OpenBtn0", Skin)),
        Step("36_3", Use("OpenBtn0", Drum)),
        Step("tool_2", Clue("getknife"), Call("AutoDoOpen0Click", 0)),
        Step("tool_0", Use("OpenBtn0", Crystal)),
        Step("36_4", Use("OpenBtn0", Stones), Clue("Cedrin_36_GameInfo0"), Use("OpenBtn1", SunStaff)),
        Step("36_6", Clue("Cedrin_36_GameInfo4")),
        Step("36_6", Use("OpenBtn0", Moonstone), Pass),
        Step("36", Click("Next0")),
    ];
}
