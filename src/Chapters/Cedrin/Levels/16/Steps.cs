using static Cedrin_16;
using static Latchlight.AllStep;

static class Cedrin_16_Steps
{
    public static List<RoomStep> All =>
    [
        Step("16_0", Click("GetMc0")),
        Step("16_0", Click("GetMc1")),
        Step("16_3", Use("OpenBtn0", Cheese)),
        Step("16_1", Use("OpenBtn0", Sickle)),
        Step("16_3", Use("OpenBtn0", Coin)),
        Step("16_1", Use("OpenBtn1", Cheese), Use("OpenBtn2", Cheese), Click("GetMc0")),
        Step("16_4", Use("OpenBtn0", Key), Click("GetMc0")),
        Step("16_5", Click("OpenBtn0"), Click("GetMc0")),
        Step("16_2", Click("GetMc0")),
        Step("16_2", Click("GetMc1")),
        Step("16_6", Use("OpenBtn0", Crank), Clue("Cedrin_16_gameInfo0"), Click("GetMc0")),
        Step("16_7", Use("OpenBtn1", Ring)),
        Step("16_7", Use("OpenBtn2", Crystal)),
        Step("16_7", Pass),
        Step("16_7", Use("OpenBtn0", Straw)),
        Step("16", Click("Next0")),
    ];
}
