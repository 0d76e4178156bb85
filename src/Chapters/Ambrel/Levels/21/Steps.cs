using static Ambrel_21;
using static Latchlight.AllStep;

static class Ambrel_21_Steps
{
    public static List<RoomStep> All =>
    [
        Step("21_0", Visit),
        Step("21_0", Click("GetMc0")),
        Step("21_1", Click("GetMc0")),
        Step("21_1_0", Clue("Ambrel_21_GameInfo2")),
        Step("21_1", Click("OpenBtn0")),
        Step("21_2", Use("OpenBtn0", RoundKey), Click("GetMc0")),
        Step("21_3", Click("GetMc0")),
        Step("21_3", Use("OpenBtn0", RoundKnob)),
        Step("21_3_0", Pass),
        Step("21_3", Click("GetMc1")),
        Step("21_4", Use("OpenBtn0", Wand), Click("OpenBtn1")),
        Step("21_2", Use("OpenBtn1", OtherKey), Click("GetMc1")),
        Step("21_3", Use("OpenBtn0", StarKnob), Click("GetMc2")),
        Step("21_6", Use("OpenBtn0", Peppermint)),
        Step("21_5", Use("OpenBtn0", Ticket), Click("OpenBtn1")),
        Step("21_5_0", Pass),
        Step("21_5", Click("GetMc0")),
        Step("21_6", Use("OpenBtn0", Bouquet)),
        Step("21", Click("Next")),
    ];
}
