using static Ambrel_8;
using static Latchlight.AllStep;

static class Ambrel_8_Steps
{
    public static List<RoomStep> All =>
    [
        Step("8_0_0", Clue("Ambrel_8_GameInfo0")),
        Step("8_0", Click("GetMc0")),
        Step("8_1", Click("GetMc0")),
        Step("8_1_0", Use("OpenBtn0", Key)),
        Step("8_1", Click("GetMc1")),
        Step("8_5", Use("OpenBtn0", Coin)),
        Step("8_6", Use("OpenBtn0", Coin)),
        Step("8_1_1", Clue("Ambrel_8_GameInfo2")),
        Step("8_1", Click("GetMc2")),
        Step("8_3", Click("GetMc0")),
        Step("8_2", Use("OpenBtn0", Fan), Click("GetMc0")),
        Step("8_3", Use("OpenBtn0", Bow), Click("GetMc1")),
        Step("8_4_0", Clue("Ambrel_8_GameInfo1")),
        Step("8_4", Click("GetMc0")),
        Step("8_7", Use("OpenBtn0", Mirror)),
        Step("8_7_0", Pass, Click("GetMc0")),
        Step("8_8", Use("OpenBtn0", Shoes)),
        Step("8", Click("Next")),
    ];
}
