using static Birsk_44;
using static Latchlight.AllStep;

static class Birsk_44_Steps
{
    public static List<RoomStep> All =>
    [
        Step("44_6", Click("GetMc0")),
        Step("tool_0", Click("OpenBtn0"), Click("GetMc0")),
        Step("44_0_0", Clue("Birsk_44_GameInfo0")),
        Step("44_0", Click("GetMc0")),
        Step("44_1", Click("GetMc0")),
        Step("44_2", Use("OpenBtn0", Stick), Click("GetMc0")),
        Step("44_3_0", Use("OpenBtn0", Cup), Clue("Birsk_44_GameInfo1")),
        Step("44_3", Click("GetMc0")),
        Step("44_4",
            Use("OpenBtn0", Jar), Click("OpenBtn1"), Use("OpenBtn2", Egg), Use("OpenBtn3", Whisk), Click("OpenBtn4"), Click("OpenBtn5"), Click("GetMc0")),
        Step("44_5", Use("OpenBtn0", Mould), Click("OpenBtn1"), Click("GetMc0")),
        Step("44_6_0", Use("OpenBtn0", Snowflake), Pass),
        Step("44", Click("Next0")),
    ];
}
