using static Cedrin_11;
using static Latchlight.AllStep;

static class Cedrin_11_Steps
{
    public static List<RoomStep> All =>
    [
        Step("11_2", Click("OpenBtn0"), Click("GetMc0")),
        Step("11_3", Use("OpenBtn0", TailBone), Pass, Click("GetMc0")),
        Step("11_4", Click("OpenBtn0"), Click("GetMc0")),
        Step("11_0", Click("OpenBtn0"), Click("OpenBtn1"), Click("OpenBtn2"), Click("OpenBtn3"), Click("GetMc0")),
        Step("11_5", Use("OpenBtn0", CaseKey), Click("OpenBtn1"), Use("OpenBtn2", HalfEgg), Click("GetMc0")),
        Step("11_6", Clue("Cedrin_11_GameInfo2")),
        Step("11_7", Click("GetMc0")),
        Step("tool_0", Click("OpenBtn0")),
        Step("11_8", Use("OpenBtn0", Rod)),
        Step("11_8_0", Clue("Cedrin_11_GameInfo0")),
    ];
}
