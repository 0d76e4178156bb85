using static Ambrel_6;
using static Latchlight.AllStep;

static class Ambrel_6_Steps
{
    public static List<RoomStep> All =>
    [
        Step("6_1", Visit),
        Step("6_2_0", Clue("Ambrel_6_GameInfo2")),
        Step("6_2", Click("GetMc0")),
        Step("6_0", Use("OpenBtn0", WindingKey), Click("GetMc0")),
        Step("6_6", Use("OpenBtn0", Crate), Pass, Click("GetMc0")),
        Step("6_3", Use("OpenBtn0", SignalBoxKey)),
        Step("6_4", Visit),
        Step("6_5", Clue("Ambrel_6_GameInfo5")),
        Step("6", Click("Next")),
    ];
}
