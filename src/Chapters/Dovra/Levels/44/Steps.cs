using static Dovra_44;
using static Latchlight.AllStep;

static class Dovra_44_Steps
{
    public static List<RoomStep> All =>
    [
        Step("44_1", Click("GetMc0")),
        Step("44_0", Use("OpenBtn0", Key)),
        Step("44_0", Click("GetMc0")),
        Step("44_2", Use("OpenBtn0", Ladder)),
        Step("44_2", Click("GetMc0")),
        Step("44_6", Click("GetMc0")),
        Step("44_4", Use("OpenBtn0", Pushpin)),
        Step("44_4", Click("GetMc0")),
        Step("44_3", Use("OpenBtn0", Brush), Clue("Dovra_44_GameInfo1"), Click("GetMc0")),
        Step("44_5", Use("OpenBtn0", Painting)),
        Step("44_5", Use("OpenBtn1", RoundButton)),
        Step("44_4_0", Clue("Dovra_44_GameInfo0")),
        Step("44_4", Click("GetMc1")),
        Step("44_6", Use("OpenBtn1", Badge), Pass),
        Step("44_7", Use("OpenBtn0", Handle)),
        Step("44", Click("Next0")),
    ];
}
