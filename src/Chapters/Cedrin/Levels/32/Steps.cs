using static Cedrin_32;
using static Latchlight.AllStep;

static class Cedrin_32_Steps
{
    public static List<RoomStep> All =>
    [
        Step("32_0_0", Clue("Cedrin_32_GameInfo1")),
        Step("32_0", Click("GetMc0")),
        Step("32_1", Use("OpenBtn0", Magnet)),
        Step("32_2_0", Clue("Cedrin_32_GameInfo0")),
        Step("32_2", Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", Coin)),
        Step("tool_0", Click("GetMc0")),
        Step("32_3", Use("OpenBtn0", Disc)),
        Step("32_3", Click("GetMc0")),
        Step("32_4", Use("OpenBtn0", Dragonfly)),
        Step("32_4", Pass),
        Step("32_4", Click("GetMc0")),
        Step("32_5", Click("OpenBtn0")),
        Step("32_5", Click("GetMc0")),
        Step("32_5", Use("OpenBtn1", Orange)),
        Step("32_5", Click("GetMc1")),
        Step("32_5", Use("OpenBtn2", Berry)),
        Step("32_5", Click("GetMc2")),
        Step("32_6", Use("OpenBtn0", Lemonade)),
        Step("32_6", Use("OpenBtn0", BerryLemonade)),
        Step("32_6", Use("OpenBtn0", OrangeLemonade)),
        Step("32_6", Click("GetMc0")),
        Step("32_7", Use("OpenBtn0", Crown)),
        Step("32", Click("Next0")),
    ];
}
