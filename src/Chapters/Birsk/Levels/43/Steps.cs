using static Birsk_43;
using static Latchlight.AllStep;

static class Birsk_43_Steps
{
    public static List<RoomStep> All =>
    [
        Step("43_0", Click("GetMc0")),
        Step("43_1", Click("GetMc0")),
        Step("tool_1", Use("OpenBtn0", Opener)),
        Step("43_2", Use("OpenBtn0", OpenTin), Click("GetMc0")),
        Step("43_3", Use("OpenBtn0", Card), Click("GetMc0")),
        Step("43_4", Pass),
        Step("43_5", Clue("Birsk_43_GameInfo0")),
        Step("43_6", Visit),
        Step("tool_0", Pass),
        Step("tool_0", Click("GetMc0")),
        Step("43_7_0", Use("OpenBtn0", LightBall)),
        Step("43_7", Clue("Birsk_43_GameInfo4"), Clue("Birsk_43_GameInfo2")),
        Step("43_7", Click("OpenBtn2")),
        Step("43_2", Click("GetMc1")),
        Step("43_8", Click("GetMc0")),
        Step("43_7", Use("OpenBtn0", Cable)),
        Step("43_7", Use("OpenBtn1", Glasses)),
        Step("43_7_1", Visit),
    ];
}
