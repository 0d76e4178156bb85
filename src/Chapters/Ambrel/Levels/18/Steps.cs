using static Ambrel_18;
using static Latchlight.AllStep;

static class Ambrel_18_Steps
{
    public static List<RoomStep> All =>
    [
        Step("18_0", Click("OpenBtn0"), Click("GetMc0")),
        Step("18_0", Click("GetMc1")),
        Step("18_2", Use("OpenBtn0", Plunger), Click("OpenBtn1")),
        Step("18_1", Use("OpenBtn0", DrawerKey), Click("GetMc0")),
        Step("18_1", Click("GetMc1")),
        Step("18_3_0", Clue("Ambrel_18_GameInfo0")),
        Step("18_3_1", Click("GetMc0")),
        Step("18_2", Click("OpenBtn2")),
        Step("18_2", Use("OpenBtn3", Bowl)),
        Step("18_2", Use("OpenBtn3", Plate)),
        Step("18_2", Use("OpenBtn3", Fork)),
        Step("18_2", Use("OpenBtn3", Knife)),
        Step("18_2", Use("OpenBtn3", Spoon)),
        Step("18_2", Click("OpenBtn4")),
        Step("18_4", Use("OpenBtn0", Dishes)),
        Step("18_5_0", Clue("Ambrel_18_GameInforad0")),
        Step("18_5", Click("GetMc0")),
        Step("18_6", Click("OpenBtn0"), Use("OpenBtn0", Dough), Click("OpenBtn2"), Click("GetMc0")),
        Step("18_7", Use("OpenBtn0", Cake)),
        Step("18", Click("Next")),
    ];
}
