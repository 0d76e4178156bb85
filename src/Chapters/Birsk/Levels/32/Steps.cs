using static Birsk_32;
using static Latchlight.AllStep;

static class Birsk_32_Steps
{
    public static List<RoomStep> All =>
    [
        Step("32_0", Click("GetMc0")),
        Step("32_1", Use("OpenBtn0", Pliers)),
        Step("32_1", Click("GetMc0")),
        Step("32_1", Click("GetMc1")),
        Step("32_2", Use("OpenBtn0", Hammer)),
        Step("32_2", Click("GetMc0")),
        Step("32_1_0", Use("OpenBtn0", WindingKey)),
        Step("32_1_0", Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", Magnet)),
        Step("32_0_0", Use("OpenBtn0", FishingMagnet)),
        Step("32_0_0", Click("GetMc0")),
        Step("32_3_0", Use("OpenBtn0", SmallKey)),
        Step("32_3_0", Clue("Birsk_32_GameInfo0")),
        Step("32_3", Click("GetMc0")),
        Step("32_0_1", Use("OpenBtn0", ChestKey)),
        Step("32_0_1", Click("GetMc0")),
        Step("32_0_1", Click("GetMc1")),
        Step("32_4", Use("OpenBtn0", Wing)),
        Step("32_4", Click("GetMc0")),
        Step("32_5_0", Use("OpenBtn0", HalfWheel)),
        Step("32_5_0", Pass),
        Step("32", Click("Next0")),
    ];
}
