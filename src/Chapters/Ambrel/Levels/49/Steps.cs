using static Ambrel_49;
using static Latchlight.AllStep;

static class Ambrel_49_Steps
{
    public static List<RoomStep> All =>
    [
        Step("49_0", Click("GetMc0")),
        Step("49_1", Use("OpenBtn0", Ticket), Click("GetMc0")),
        Step("49_2", Use("OpenBtn0", Carrot), Click("GetMc0")),
        Step("49_3", Use("OpenBtn0", CabinetKey)),
        Step("49_3_0", Pass, Click("GetMc0")),
        Step("49_3_1", Use("OpenBtn0", WindKey), Click("GetMc0")),
        Step("49_1", Use("OpenBtn1", Ticket), Click("GetMc1")),
        Step("49_2_0_0", Clue("Ambrel_49_GameInfo0")),
        Step("49_2_0", Click("GetMc0")),
        Step("49_4", Click("OpenBtn1")),
        Step("49_4_0", Use("OpenBtn0", RubberLoop), Pass),
        Step("49_4", Use("OpenBtn0", Coin), Click("GetMc0")),
        Step("49_5_0", Use("OpenBtn0", Wand)),
        Step("49_5", Click("Next0")),
    ];
}
