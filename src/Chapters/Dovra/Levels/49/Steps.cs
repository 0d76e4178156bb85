using static Dovra_49;
using static Latchlight.AllStep;

static class Dovra_49_Steps
{
    public static List<RoomStep> All =>
    [
        Step("49_0", Click("GetMc0")),
        Step("49_0", Click("GetMc1")),
        Step("49_1", Use("OpenBtn0", Propeller)),
        Step("49_2_0", Clue("Dovra_49_GameInfo0")),
        Step("49_2", Click("GetMc0")),
        Step("49_3_0", Clue("Dovra_49_GameInfo1")),
        Step("49_3", Click("GetMc0")),
        Step("49_5", Click("GetMc0")),
        Step("49_8", Click("GetMc0")),
        Step("49_7", Use("OpenBtn0", Dolls)),
        Step("49_7_0", Clue("Dovra_49_GameInfo2")),
        Step("49_7", Click("GetMc0")),
        Step("49_2", Use("OpenBtn0", Grabber)),
        Step("49_2", Click("GetMc1")),
        Step("49_4", Clue("Dovra_49_GameInfo9"), Pass),
        Step("49_4", Click("GetMc0")),
        Step("49_6", Use("OpenBtn0", Lens)),
        Step("49_6", Use("OpenBtn1", Tube)),
        Step("49_6", Use("OpenBtn2", Eyepiece)),
        Step("49_6_0", Pass),
        Step("49_5_0", Clue("Dovra_49_GameInfo3")),
        Step("49", Click("Next")),
    ];
}
