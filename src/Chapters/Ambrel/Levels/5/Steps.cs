using static Ambrel_5;
using static Latchlight.AllStep;

static class Ambrel_5_Steps
{
    public static List<RoomStep> All =>
    [
        Step("5_0", Visit),
        Step("5_1", Visit),
        Step("5_2_0", Clue("Ambrel_5_GameInfo2"), Pass),
        Step("5_2", Clue("Ambrel_5_GameInfo4"), Click("GetMc0")),
        Step("5_5", Use("OpenBtn0", Cork)),
        Step("5_3_0", Clue("Ambrel_5_GameInfo3")),
        Step("5_3", Clue("Ambrel_5_GameInfo4"), Click("OpenBtn0")),
        Step("5_4", Clue("Ambrel_5_Open1"), Click("GetMc0")),
        Step("5_8_0", Use("OpenBtn0", Handle), Pass),
        Step("5_8_1", Click("OpenBtn0")),
        Step("5_6", Clue("Ambrel_5_GameInfo4"), Click("GetMc0")),
        Step("5_7", Use("OpenBtn0", Coin)),
        Step("5_7", Click("Next")),
    ];
}
