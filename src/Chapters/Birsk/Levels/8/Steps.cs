using static Birsk_8;
using static Latchlight.AllStep;

static class Birsk_8_Steps
{
    public static List<RoomStep> All =>
    [
        Step("8_0", Click("GetMc0")),
        Step("8_1_0", Clue("Birsk_8_GameInfo1")),
        Step("8_1", Click("GetMc0")),
        Step("8_2", Clue("Birsk_8_GameInfo3")),
        Step("8_2_0", Pass),
        Step("8_3", Use("OpenBtn0", Knob)),
        Step("8_3", Use("OpenBtn1", Pointer)),
        Step("8_3", Clue("Birsk_8_GameInfo0")),
        Step("8_3", Click("GetMc0")),
        Step("8_4", Click("GetMc0")),
        Step("8_4_0", Use("OpenBtn0", Tile), Pass),
        Step("8_4", Click("GetMc1")),
        Step("8_5", Use("OpenBtn0", Plate), Pass, Click("GetMc0")),
        Step("8_6", Clue("Birsk_8_GameInfo2"), Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", Tape)),
        Step("8", Use("OpenBtn0", Snoring)),
    ];
}
