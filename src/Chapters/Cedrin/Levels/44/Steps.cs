using static Cedrin_44;
using static Latchlight.AllStep;

static class Cedrin_44_Steps
{
    public static List<RoomStep> All =>
    [
        Step("44_0", Click("GetMc0")),
        Step("44_1", Click("OpenBtn0")),
        Step("44_2", Click("GetMc0")),
        Step("44_2_0", Use("OpenBtn0", Pipe), Clue("Cedrin_44_GameInfo0")),
        Step("44_2", Click("GetMc1")),
        Step("44_3", Use("OpenBtn0", Sticks)),
        Step("44_3_0", Pass),
        Step("44_3", Click("GetMc0")),
        Step("44_4", Use("OpenBtn0", HeartKey), Click("GetMc0")),
        Step("44_5", Use("OpenBtn0", Fiddle), Clue("Cedrin_44_GameInfo1"), Click("OpenBtn1")),
        Step("44_6", Use("OpenBtn0", SquareKey), Click("GetMc0")),
        Step("44_0", Use("OpenBtn0", Ring), Pass, Click("GetMc1")),
        Step("44_6", Use("OpenBtn1", RoundKey), Click("GetMc1")),
        Step("44_7", Use("OpenBtn0", Lever)),
        Step("44_7_0", Clue("Cedrin_44_GameInfo2")),
        Step("44", Click("Next")),
    ];
}
