using static Ambrel_44;
using static Latchlight.AllStep;

static class Ambrel_44_Steps
{
    public static List<RoomStep> All =>
    [
        Step("44_0", Visit),
        Step("44_1", Click("GetMc0")),
        Step("44_1", Click("GetMc1")),
        Step("44_1_0", Clue("Ambrel_44_GameInfo0")),
        Step("44_1", Click("GetMc2")),
        Step("44", Use("OpenBtn0", Key)),
        Step("44_2_0", Use("OpenBtn0", Ribbon), Clue("Ambrel_44_GameInfo1")),
        Step("44_2_1", Pass, Click("OpenBtn0")),
        Step("44_5", Use("OpenBtn0", Heart), Click("OpenBtn1")),
        Step("44_6", Click("GetMc0")),
        Step("44_3", Use("OpenBtn0", Pearl)),
        Step("44_10", Use("OpenBtn0", Petal), Pass),
        Step("44_6", Clue("Ambrel_44_open0"), Visit),
        Step("44_7_0", Clue("Ambrel_44_GameInfo2")),
        Step("44_7", Click("GetMc0")),
        Step("44_4_0", Clue("Ambrel_44_GameInfo3")),
        Step("44_4", Click("GetMc0")),
        Step("44_8", Use("OpenBtn0", Scissors)),
        Step("44_9", Use("OpenBtn0", Wing)),
        Step("44", Click("Next")),
    ];
}
