using static Elmaq_43;
using static Latchlight.AllStep;

static class Elmaq_43_Steps
{
    public static List<RoomStep> All =>
    [
        Step("43_0", Click("GetMc0")),
        Step("43_0", Click("GetMc1")),
        Step("43_1", Use("OpenBtn0", Pliers)),
        Step("43_1", Use("OpenBtn0", Cable)),
        Step("43_2", Click("GetMc0")),
        Step("43_2", Click("OpenBtn1")),
        Step("43_3_1", Use("OpenBtn0", KeyRing)),
        Step("43_3_1", Click("OpenBtn1")),
        Step("43_3", Click("GetMc0")),
        Step("43_3", Use("OpenBtn0", Bulb)),
        Step("43_8", Click("OpenBtn1")),
        Step("43_8", Click("GetMc0")),
        Step("43_8", Click("OpenBtn3")),
        Step("43_8", Click("GetMc1")),
        Step("tool_1", Use("OpenBtn0", LetterOpener)),
        Step("43_3_0", Clue("Elmaq_43_GameInfo2")),
        Step("43_8_0", Clue("Elmaq_43_GameInfo1")),
        Step("43_8", Click("GetMc2")),
        Step("43_4", Use("OpenBtn0", Crank)),
        Step("43_4_0", Pass),
        Step("43_4", Click("GetMc0")),
        Step("43_8_1", Clue("Elmaq_43_GameInfo0")),
        Step("43_8", Click("GetMc3")),
        Step("tool_0", Use("OpenBtn0", Battery)),
        Step("43_5_0", Use("OpenBtn0", LitFlashlight)),
        Step("43_5_0", Pass),
        Step("43_6", Click("GetMc0")),
        Step("43_7", Use("OpenBtn0", Umbrella)),
        Step("43_7", Click("OpenBtn1")),
    ];
}
