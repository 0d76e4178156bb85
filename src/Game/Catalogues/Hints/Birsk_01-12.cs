namespace Latchlight;

public static partial class AllStep
{
    static List<RoomStep> Birsk_01() => [
        Step("01_0", Click("GetMc1")),
        Step("01_2", Visit),
        Step("01_1_0", Use("OpenBtn0", 0), Clue("Birsk_01_GameInfo0")),
        Step("01_1", Click("GetMc0")),
        Step("tool_1", Use("OpenBtn0", 4)),
        Step("01_3_0_0", Use("OpenBtn0", 5), Pass),
        Step("01_3_0", Click("GetMc0")),
        Step("tool_0", Click("handle"), Click("getMc0"), Use("OpenBtn0", 8), Pass, Click("getMc1")),
        Step("01_0", Use("OpenBtn0", 1), Clue("Birsk_01_GameInfo2"), Click("GetMc0")),
        Step("01_4_0", Use("OpenBtn0", 2)),
        Step("01_4", Click("GetMc0")),
        Step("01_3_1", Use("OpenBtn0", 6)),
        Step("01_3", Click("Next0")),
    ];

    static List<RoomStep> Birsk_2() => [
        Step("2_0", Click("OpenBtn0")),
        Step("2_1_0", Use("OpenBtn0", 2)),
        Step("2_1", Click("OpenBtn0")),
        Step("2_2", Visit),
        Step("2_2", Click("GetMc0")),
        Step("2_3_0", Clue("Birsk_2_GameInfo0")),
        Step("2_3", Click("GetMc0")),
        Step("2_4", Use("OpenBtn0", 3)),
        Step("2_4_0", Clue("Birsk_2_GameInfo1")),
        Step("2_4", Click("GetMc0")),
        Step("2_5_0", Use("OpenBtn0", 0), Pass),
        Step("2_5", Click("OpenBtn0")),
    ];

    // Two rooms: 3 and 30.
    static List<RoomStep> Birsk_3() => [
        Step("3", Click("GetMc0")),
        Step("3", Click("OpenBtn0")),
        Step("30", Click("OpenBtn0")),
        Step("30_0_0", Clue("Birsk_3_GameInfo1")),
        Step("30_0", Click("GetMc0")),
        Step("30", Click("OpenBtn1")),
        Step("30", Use("OpenBtn3", 0)),
        Step("30", Click("GetMc0")),
        Step("30", Click("GetMc1")),
        Step("30_1", Use("OpenBtn0", 2), Clue("Birsk_3_GameInfo0"), Click("OpenBtn1")),
        Step("3", Use("OpenBtn1", 1)),
        Step("3", Use("OpenBtn2", 4)),
        Step("3", Click("Next")),
    ];

    static List<RoomStep> Birsk_4() => [
        Step("4", Click("GetMc0")),
        Step("4", Click("GetMc1")),
        Step("4", Click("OpenBtn0"), Click("GetMc2")),
        Step("4_0", Click("OpenBtn0")),
        Step("4_0", Click("OpenBtn1")),
        Step("4_1", Use("OpenBtn0", 1), Clue("Birsk_4_GameInfo0"), Click("OpenBtn1")),
        Step("tool_0", Use("OpenBtn0", 0), Click("OpenBtn1")),
        Step("4_2", Use("OpenBtn0", 2)),
        Step("4_3", Clue("Birsk_4_OpenGame"), Click("OpenBtn0"), Pass),
    ];

    static List<RoomStep> Birsk_05() => [
        Step("05", Click("GetMc0")),
        Step("05", Use("OpenBtn5", 3)),
        Step("05_0", Click("GetMc0")),
        Step("05", Use("OpenBtn6", 1)),
        Step("05_1", Clue("Birsk_05_GameInfo0")),
        Step("05_2", Click("GetMc0")),
        Step("05_3", Clue("Birsk_05_GameInfo1")),
        Step("05_4", Click("GetMc0")),
        Step("05", Use("OpenBtn3", 0)),
        Step("05", Click("OpenBtn4")),
        Step("05_5", Use("OpenBtn0", 2)),
        Step("05_5", Pass),
        Step("05", Click("OpenBtn7")),
    ];

    static List<RoomStep> Birsk_06() => [
        Step("06_0", Click("GetMc0")),
        Step("06_1", Use("OpenBtn0", 7)),
        Step("06_1", Click("GetMc0")),
        Step("06_1", Click("GetMc1")),
        Step("06_7", Visit),
        Step("06_0_0", Use("OpenBtn0", 1), Clue("Birsk_06_GameInfo0")),
        Step("06_0", Click("GetMc1")),
        Step("06_4", Click("OpenBtn0"), Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", 5)),
        Step("06_4", Use("OpenBtn0", 10)),
        Step("06_5", Use("OpenBtn0", 3), Clue("Birsk_06_GameInfo1"), Click("GetMc0")),
        Step("06_3_0", Use("OpenBtn0", 4), Pass),
        Step("06_3", Click("GetMc0")),
        Step("06_2", Use("OpenBtn0", 2), Click("GetMc0")),
        Step("06_0", Use("OpenBtn0", 0), Click("GetMc2")),
        Step("06_6", Use("OpenBtn0", 9), Pass),
        Step("06_8", Use("OpenBtn0", 8)),
    ];

    static List<RoomStep> Birsk_07() => [
        Step("07_0", Click("GetMc0")),
        Step("07_1", Click("GetMc1")),
        Step("07_2", Use("OpenBtn0", 0)),
        Step("07_2", Click("GetMc0")),
        Step("07_1", Use("OpenBtn0", 5)),
        Step("07_1", Pass),
        Step("07_1", Click("GetMc0")),
        Step("07_3", Use("OpenBtn0", 1)),
        Step("07_3", Clue("Birsk_07_GameInfo0")),
        Step("07_3", Click("GetMc0")),
        Step("07_4", Use("OpenBtn0", 3)),
        Step("07_5_0", Clue("Birsk_07_GameInfo1")),
        Step("07_5", Click("GetMc0")),
        Step("07_6", Use("OpenBtn0", 2)),
        Step("07_6", Pass),
        Step("07_6", Click("GetMc0")),
        Step("07_7", Use("OpenBtn0", 4)),
        Step("07_7", Pass),
    ];

    static List<RoomStep> Birsk_8() => [
        Step("8_0", Click("GetMc0")),
        Step("8_1_0", Clue("Birsk_8_GameInfo1")),
        Step("8_1", Click("GetMc0")),
        Step("8_2", Clue("Birsk_8_GameInfo3")),
        Step("8_2_0", Pass),
        Step("8_3", Use("OpenBtn0", 3)),
        Step("8_3", Use("OpenBtn1", 0)),
        Step("8_3", Clue("Birsk_8_GameInfo0")),
        Step("8_3", Click("GetMc0")),
        Step("8_4", Click("GetMc0")),
        Step("8_4_0", Use("OpenBtn0", 1), Pass),
        Step("8_4", Click("GetMc1")),
        Step("8_5", Use("OpenBtn0", 4), Pass, Click("GetMc0")),
        Step("8_6", Clue("Birsk_8_GameInfo2"), Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", 2)),
        Step("8", Use("OpenBtn0", 5)),
    ];

    static List<RoomStep> Birsk_09() => [
        Step("09_0", Click("GetMc0")),
        Step("09_0", Click("GetMc1")),
        Step("09_1", Use("OpenBtn0", 1)),
        Step("09_2", Visit),
        Step("09_3_0", Clue("Birsk_09_GameInfo2")),
        Step("09_3", Click("Goto0")),
        Step("09_3", Clue("Birsk_09_GameInfo1")),
        Step("09_3", Click("GetMc0")),
        Step("09_2", Use("OpenBtn0", 2)),
        Step("09_2", Click("GetMc0")),
        Step("09_4", Use("OpenBtn0", 0)),
        Step("09_4", Pass),
        Step("09_5", Pass),
        Step("tool_0", Clue("Birsk_09_GameInfo3")),
        Step("09_6", Clue("Birsk_09_GameInfo0")),
    ];

    static List<RoomStep> Birsk_10() => [
        Step("10_0", Visit),
        Step("10_1", Click("GetMc0")),
        Step("10_1_0", Clue("Birsk_10_GameInfo0")),
        Step("10_1", Click("GetMc1")),
        Step("10_2_0", Use("OpenBtn0", 4)),
        Step("10_3_0", Clue("Birsk_10_GameInfo1")),
        Step("10_3", Click("OpenBtn0"), Click("GetMc0")),
        Step("10_4", Visit),
        Step("10_5_0", Use("OpenBtn0", 2)),
        Step("10_5", Clue("Birsk_10_GameInfo2"), Click("GetMc0")),
        Step("10_6_0", Use("OpenBtn0", 1)),
        Step("10_6", Use("OpenBtn0", 0)),
        Step("10_6", Click("OpenBtn1")),
    ];

    static List<RoomStep> Birsk_11() => [
        Step("11_0", Click("GetMc0")),
        Step("11_1_0", Clue("Birsk_11_GameInfo1")),
        Step("11_1", Click("GetMc0")),
        Step("11_4", Click("GetMc0")),
        Step("11_2", Use("OpenBtn1", 6)),
        Step("11_2", Use("OpenBtn0", 5)),
        Step("11_2", Click("GetMc0")),
        Step("11_3", Use("OpenBtn0", 0), Click("GetMc0")),
        Step("11_4", Use("OpenBtn0", 2)),
        Step("11_5_0", Clue("Birsk_11_GameInfo0")),
        Step("11_5", Click("GetMc0")),
        Step("11_6", Use("OpenBtn0", 4)),
        Step("11", Click("Next0")),
    ];

    static List<RoomStep> Birsk_12() => [
        Step("12_0", Click("OpenBtn0"), Click("OpenBtn1"), Click("OpenBtn2"), Click("GetMc0")),
        Step("12_1", Use("OpenBtn0", 2), Click("GetMc0")),
        Step("12_3", Use("OpenBtn0", 3)),
        Step("12_2", Click("GetMc0")),
        Step("12_0", Use("OpenBtn3", 0), Click("GetMc1")),
        Step("12_4", Use("OpenBtn0", 1), Click("GetMc0")),
        Step("12_5", Click("OpenBtn0"), Click("GetMc0")),
        Step("12_6", Use("OpenBtn0", 4), Use("OpenBtn0", 5)),
        Step("12", Click("exit")),
    ];
}
