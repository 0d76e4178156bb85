namespace Latchlight;

public static partial class AllStep
{
    static List<RoomStep> Birsk_42() => [
        Step("42_0", Click("GetMc0")),
        Step("42_1_0", Use("OpenBtn0", 0)),
        Step("42_1", Click(null)),
        Step("42_1", Click("GetMc1")),
        Step("42_2_0", Clue("Birsk_42_GameInfo0")),
        Step("42_2", Click("GetMc0")),
        Step("42_3_0", Pass, Click("GetMc0")),
        Step("42_4", Use("OpenBtn0", 1), Pass),
        Step("42_5", Click("GetMc0")),
        Step("42_3_1", Clue("Birsk_42_GameInfo1"), Click("GetMc0")),
        Step("42_1", Use("OpenBtn0", 3), Click("GetMc0")),
        Step("42_2_1", Use("OpenBtn0", 4), Pass),
        Step("42_2", Click("GetMc1")),
        Step("42_6", Use("OpenBtn0", 2)),
        Step("42", Click("Next0")),
    ];

    static List<RoomStep> Birsk_43() => [
        Step("43_0", Click("GetMc0")),
        Step("43_1", Click("GetMc0")),
        Step("tool_1", Use("OpenBtn0", 1)),
        Step("43_2", Use("OpenBtn0", 7), Click("GetMc0")),
        Step("43_3", Use("OpenBtn0", 0), Click("GetMc0")),
        Step("43_4", Pass),
        Step("43_5", Clue("Birsk_43_GameInfo0")),
        Step("43_6", Click(null)),
        Step("43_7_0", Use("OpenBtn0", 6)),
        Step("43_7", Clue("Birsk_43_GameInfo4"), Clue("Birsk_43_GameInfo2")),
        Step("43_7", Click("OpenBtn2")),
        Step("43_2", Click("GetMc1")),
        Step("43_8", Click("GetMc0")),
        Step("43_7", Use("OpenBtn0", 4)),
        Step("43_7_1", Use("OpenBtn0", 4)),
        Step("43_7", Use("OpenBtn1", 5)),
        Step("43_7_1", Use("OpenBtn1", 5)),
        Step("43_7_1", Click(null)),
    ];

    static List<RoomStep> Birsk_44() => [
        Step("44_6", Click("GetMc0")),
        Step("tool_0", Click("OpenBtn0"), Click("GetMc0")),
        Step("44_0_0", Clue("Birsk_44_GameInfo0")),
        Step("44_0", Click("GetMc0")),
        Step("44_1", Click("GetMc0")),
        Step("44_2", Use("OpenBtn0", 2), Click("GetMc0")),
        Step("44_3_0", Use("OpenBtn0", 3), Clue("Birsk_44_GameInfo1")),
        Step("44_3", Click("GetMc0")),
        Step("44_4", Use("OpenBtn0", 0), Click("OpenBtn1"), Use("OpenBtn2", 5), Use("OpenBtn3", 1), Click("OpenBtn4"), Click("OpenBtn5"), Click("GetMc0")),
        Step("44_5", Use("OpenBtn0", 6), Click("OpenBtn1"), Click("GetMc0")),
        Step("44_6_0", Use("OpenBtn0", 4), Pass),
        Step("44", Click("Next0")),
    ];

    static List<RoomStep> Birsk_45() => [
        Step("45_1", Click("OpenBtn0"), Clue("Birsk_45_GameInfo0")),
        Step("45_1_0", Click("GetMc0")),
        Step("45_0_0", Use("OpenBtn1", 2)),
        Step("45_2", Use("OpenBtn0", 1)),
        Step("45", Click("GetMc0")),
        Step("45_3", Use("OpenBtn0", 0), Clue("Birsk_45_GameInfo1")),
        Step("45_4_0", Pass),
        Step("45_4_1", Visit, Click("GetMc0")),
        Step("45_5_0", Use("OpenBtn0", 3)),
        Step("45_5", Click("Next0")),
    ];

    static List<RoomStep> Birsk_46() => [
        Step("46_0", Click("GetMc0")),
        Step("46_1", Click("GetMc0")),
        Step("46_2", Use("OpenBtn0", 4), Use("OpenBtn1", 0)),
        Step("46_2_0", Clue("Birsk_46_GameInfo0")),
        Step("46_2", Click("OpenBtn2"), Click("GetMc0")),
        Step("46_3", Visit),
        Step("46_4_0", Clue("Birsk_46_GameInfo1"), Pass),
        Step("46_4", Use("OpenBtn0", 2), Click("GetMc0")),
        Step("46_5", Use("OpenBtn0", 3), Clue("Birsk_46_GameInfo2"), Click("GetMc0")),
        Step("46_6", Use("OpenBtn0", 1)),
        Step("46", Click("Next0")),
    ];

    static List<RoomStep> Birsk_47() => [
        Step("47_0", Click("GetMc0")),
        Step("47_0", Click("GetMc1")),
        Step("47_3", Use("OpenBtn0", 8)),
        Step("47_3", Click("GetMc0")),
        Step("47_4", Use("OpenBtn0", 3)),
        Step("tool_0", Use("OpenBtn0", 4)),
        Step("47_2_1", Use("OpenBtn0", 9), Click("GetMc0")),
        Step("47_2_0", Clue("Birsk_47_GameInfo1")),
        Step("47_2", Click("GetMc0")),
        Step("47_5", Clue("Birsk_47_GameInfo0"), Click("GetMc0")),
        Step("47_6_0", Use("OpenBtn0", 5), Pass),
        Step("47_6", Click("GetMc0")),
        Step("47_0_0", Use("OpenBtn0", 6), Pass),
        Step("47_0", Click("GetMc2")),
        Step("47_7", Use("OpenBtn0", 7)),
        Step("47", Click("Next0")),
    ];

    static List<RoomStep> Birsk_48() => [
        Step("48_0", Click("GetMc0")),
        Step("48_1", Use("OpenBtn0", 0), Click("GetMc0")),
        Step("48_2_0", Use("OpenBtn0", 1)),
        Step("48_2_0_0", Pass),
        Step("48_2_0", Click("GetMc0")),
        Step("48_4", Use("OpenBtn0", 3)),
        Step("48_4_0", Clue("Birsk_48_GameInfo1")),
        Step("48_3_0", Clue("Birsk_48_GameInfo0")),
        Step("48_3_1", Pass),
        Step("48_2", Clue("Birsk_48_GameWin"), Click("GetMc0")),
        Step("48_5", Use("OpenBtn0", 2)),
        Step("48", Click("Next")),
    ];

    static List<RoomStep> Birsk_49() => [
        Step("49_0", Click("GetMc0")),
        Step("49_1", Use("OpenBtn0", 3)),
        Step("49_2", Use("OpenBtn0", 0), Click("GetMc0")),
        Step("49_3", Use("OpenBtn0", 7), Pass),
        Step("49_4", Click("GetMc0")),
        Step("49", Click("GetMc0")),
        Step("49_5", Use("OpenBtn1", 4), Use("OpenBtn0", 5)),
        Step("49_0", Use("OpenBtn0", 2), Click("GetMc1")),
        Step("49_6", Use("OpenBtn0", 1), Click("GetMc0")),
        Step("49_2", Click("OpenBtn2"), Use("OpenBtn1", 10), Click("GetMc1")),
        Step("49_4", Use("OpenBtn0", 8)),
        Step("49_4_0", Click("GetMc0")),
        Step("49", Use("OpenBtn0", 6)),
        Step("49_7", Visit),
        Step("49_8", Click("OpenBtn0"), Clue("Birsk_49_GameInfo0")),
        Step("49", Click("Next0")),
    ];

    // The two games can be played in either order, so each has a step for being first and one for being second. The last two steps are done long before the exit.
    static List<RoomStep> Birsk_50() => [
        Step("50_0_0_0", Click("OpenBtn0")),
        Step("50_0", Click("GetMc0")),
        Step("50_0", Click("GetMc1")),
        Step("50_4", Visit),
        Step("50_2_0", Clue("Birsk_50_GameInfo1")),
        Step("50_2", Click("GetMc0")),
        Step("50_2", Click("GetMc1")),
        Step("50_0_0_1", Visit),
        Step("50_1_0", Clue("Birsk_50_GameInfo0")),
        Step("50_1", Click("GetMc0")),
        Step("50_5", Use("OpenBtn1", 4)),
        Step("50_5", Use("OpenBtn0", 2), Pass, Click("GetMc0"), Clue("Birsk_50_baifen0")),
        Step("50_3", Use("OpenBtn1", 5)),
        Step("50_3", Use("OpenBtn0", 2), Pass, Click("GetMc0"), Clue("Birsk_50_baifen0")),
        Step("50_5", Use("OpenBtn0", 0), Pass, Click("GetMc1"), Clue("Birsk_50_baifen50")),
        Step("50_3", Use("OpenBtn0", 0), Pass, Click("GetMc1"), Clue("Birsk_50_baifen50")),
        Step("50_6", Use("OpenBtn0", 1)),
        Step("50", Click("Next0")),
        Step("50_0_0_0", Click("OpenBtn3")),
        Step("50_0_0_1", Click("OpenBtn3")),
    ];
}
