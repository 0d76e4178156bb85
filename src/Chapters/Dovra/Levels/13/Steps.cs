using static Dovra_13;
using static Latchlight.AllStep;

static class Dovra_13_Steps
{
    public static List<RoomStep> All =>
    [
        Step("13_0", Click("GetMc0")),
        Step("13_0", Click("GetMc1")),
        Step("13_2", Use("OpenBtn0", Tongs)),
        Step("13_3", Use("OpenBtn0", HotIron)),
        Step("13_3", Use("OpenBtn0", Hammer)),
        Step("13_3", Click("GetMc0")),
        Step("13_3", Use("OpenBtn3", HotButton)),
        Step("13_4_0", Use("OpenBtn0", Button)),
        Step("13_4_0", Pass),
        Step("13_4", Click("GetMc0")),
        Step("13_5", Click("GetMc0")),
        Step("13_5_0", Clue("Dovra_13_GameInfo0")),
        Step("13_5", Click("GetMc1")),
        Step("13_5", Use("OpenBtn0", Scissors)),
        Step("13_5", Click("GetMc2")),
        Step("13_2", Use("OpenBtn1", Charcoal)),
        Step("13_2", Use("OpenBtn2", BentSword)),
        Step("13_2", Click("OpenBtn3")),
        Step("13_2", Click("GetMc0")),
        Step("13_3", Use("OpenBtn0", HotBentSword)),
        Step("13_3", Use("OpenBtn2", Hammer)),
        Step("13_3", Click("GetMc1")),
        Step("13_3", Use("OpenBtn3", HotSword)),
        Step("13_1", Use("OpenBtn0", Sword)),
        Step("13_1", Click("GetMc0")),
        Step("13_6", Use("OpenBtn0", Key)),
        Step("13", Click("Next0")),
    ];
}
