namespace Latchlight;

// Levels that have no folder yet. Who builds one takes its list there: Steps.cs.
public static partial class AllStep
{
    static readonly List<RoomStep> Birsk_43 = [
        Step("43_0", Click("GetMc0")),
        Step("43_1", Click("GetMc0")),
        Step("tool_1", Use("OpenBtn0", 1)),
        Step("43_2", Use("OpenBtn0", 7), Click("GetMc0")),
        Step("43_3", Use("OpenBtn0", 0), Click("GetMc0")),
        Step("43_4", Pass),
        Step("43_5", Clue("Birsk_43_GameInfo0")),
        Step("43_6", Click(null)),
        Step("43_7_0", Use("OpenBtn0", 6)),
        Step("43_7", Clue("Birsk_43_GameInfo4"), Clue("Birsk_43_GameInfo2")),
        Step("43_7", Click("OpenBtn2")),
        Step("43_2", Click("GetMc1")),
        Step("43_8", Click("GetMc0")),
        Step("43_7", Use("OpenBtn0", 4)),
        Step("43_7_1", Use("OpenBtn0", 4)),
        Step("43_7", Use("OpenBtn1", 5)),
        Step("43_7_1", Use("OpenBtn1", 5)),
        Step("43_7_1", Click(null)),
    ];

}
