using static Dovra_12;
using static Latchlight.AllStep;

static class Dovra_12_Steps
{
    public static List<RoomStep> All =>
    [
        Step("12_0", Click("GetMc0")),
        Step("12_1", Use("OpenBtn0", Pliers)),
        Step("12_1", Click("GetMc0")),
        Step("12_1", Click("OpenBtn1")),
        Step("12_3_0", Clue("Dovra_12_GameInfo0")),
        Step("12_3", Click("GetMc0")),
        Step("12_4", Use("OpenBtn0", Claw)),
        Step("12_5", Pass),
        Step("12_2", Use("OpenBtn0", LeftWing)),
        Step("12_2", Use("OpenBtn1", RightWing)),
        Step("12_2", Click("GetMc0")),
        Step("12_0", Use("OpenBtn0", Screwdriver)),
        Step("12_0", Click("GetMc1")),
        Step("12_6", Use("OpenBtn0", Fist)),
        Step("12_6", Click("GetMc0")),
        Step("12_7", Use("OpenBtn0", Key)),
        Step("12", Click("Next0")),
    ];
}
