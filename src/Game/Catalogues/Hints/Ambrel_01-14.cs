namespace Latchlight;

public static partial class AllStep
{
    static List<RoomStep> Ambrel_1() => [
        Step("1_0", Click("GetMc0")),
        Step("1_1", Use("OpenBtn0", 0), Click("GetMc0")),
        Step("1_4", Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", 2)),
        Step("1_3", Use("OpenBtn0", 3)),
        Step("1_2", Visit),
        Step("1_5", Visit),
        Step("1_6_0", Clue("Ambrel_1_GameInfo7")),
        Step("1_6", Click("GetMc0")),
        Step("1_7", Use("OpenBtn0", 4)),
        Step("1", Click("Next")),
    ];

    static List<RoomStep> Ambrel_2() => [
        Step("2_0", Click("OpenBtn0"), Click("GetMc0")),
        Step("2_1", Use("OpenBtn0", 0)),
        Step("2_2", Visit),
        Step("2_4_0", Clue("Ambrel_2_GameInfo6")),
        Step("2_4", Click("Goto0"), Pass),
        Step("2_0_0", Visit),
        Step("2_3_0", Clue("Ambrel_2_GameInfo4")),
        Step("2_3", Click("GetMc0")),
        Step("2_5", Use("OpenBtn0", 1), Click("GetMc0")),
        Step("2_6", Use("OpenBtn0", 2)),
        Step("2", Click("Next")),
    ];

    static List<RoomStep> Ambrel_3() => [
        Step("3_0", Click("GetMc0")),
        Step("3_1", Use("OpenBtn0", 0)),
        Step("3_2_0", Pass),
        Step("3_3", Click("GetMc0")),
        Step("3_4", Use("OpenBtn0", 1)),
        Step("3_4_0", Clue("Ambrel_3_GameInfo5")),
        Step("3_5", Clue("Ambrel_3_GameInfo7")),
        Step("3", Click("Next")),
    ];

    static List<RoomStep> Ambrel_4() => [
        Step("4_0", Click("OpenBtn0"), Click("GetMc0")),
        Step("4_1", Click("GetMc0")),
        Step("4_2", Use("OpenBtn0", 3)),
        Step("4_3", Visit),
        Step("4_4_0", Clue("Ambrel_4_GameInfo2"), Click("GetMc0")),
        Step("4_4", Click("GetMc0")),
        Step("4_4", Click("GetMc1")),
        Step("4_1_0", Use("OpenBtn0", 5), Click("GetMc0")),
        Step("4_6", Use("OpenBtn0", 0), Pass),
        Step("4_5", Clue("Ambrel_4_RadInfo0")),
        Step("4", Click("Next")),
    ];

    static List<RoomStep> Ambrel_5() => [
        Step("5_0", Visit),
        Step("5_1", Visit),
        Step("5_2_0", Clue("Ambrel_5_GameInfo2"), Pass),
        Step("5_2", Clue("Ambrel_5_GameInfo4"), Click("GetMc0")),
        Step("5_5", Use("OpenBtn0", 1)),
        Step("5_3_0", Clue("Ambrel_5_GameInfo3")),
        Step("5_3", Clue("Ambrel_5_GameInfo4"), Click("OpenBtn0")),
        Step("5_4", Clue("Ambrel_5_Open1"), Click("GetMc0")),
        Step("5_8_0", Use("OpenBtn0", 2), Pass),
        Step("5_8_1", Click("OpenBtn0")),
        Step("5_6", Clue("Ambrel_5_GameInfo4"), Click("GetMc0")),
        Step("5_7", Use("OpenBtn0", 0)),
        Step("5_7", Click("Next")),
    ];

    static List<RoomStep> Ambrel_6() => [
        Step("6_1", Visit),
        Step("6_2_0", Clue("Ambrel_6_GameInfo2")),
        Step("6_2", Click("GetMc0")),
        Step("6_0", Use("OpenBtn0", 1), Click("GetMc0")),
        Step("6_6", Use("OpenBtn0", 0), Pass, Click("GetMc0")),
        Step("6_3", Use("OpenBtn0", 2)),
        Step("6_4", Visit),
        Step("6_5", Clue("Ambrel_6_GameInfo5")),
        Step("6", Click("Next")),
    ];

    static List<RoomStep> Ambrel_7() => [
        Step("7_4_0", Clue("Ambrel_7_GameInfo0")),
        Step("7_4_1", Pass),
        Step("7_4_2", Clue("Ambrel_7_GameInfo1")),
        Step("7_4_3", Pass),
        Step("7_4", Click("OpenBtn0")),
        Step("7_7", Use("OpenBtn0", 0), Click("GetMc0")),
        Step("7_8", Use("OpenBtn0", 1)),
        Step("7", Click("Next")),
    ];

    static List<RoomStep> Ambrel_8() => [
        Step("8_0_0", Clue("Ambrel_8_GameInfo0")),
        Step("8_0", Click("GetMc0")),
        Step("8_1", Click("GetMc0")),
        Step("8_1_0", Use("OpenBtn0", 5)),
        Step("8_1", Click("GetMc1")),
        Step("8_5", Use("OpenBtn0", 0)),
        Step("8_6", Use("OpenBtn0", 0)),
        Step("8_1_1", Clue("Ambrel_8_GameInfo2")),
        Step("8_1", Click("GetMc2")),
        Step("8_3", Click("GetMc0")),
        Step("8_2", Use("OpenBtn0", 4), Click("GetMc0")),
        Step("8_3", Use("OpenBtn0", 3), Click("GetMc1")),
        Step("8_4_0", Clue("Ambrel_8_GameInfo1")),
        Step("8_4", Click("GetMc0")),
        Step("8_7", Use("OpenBtn0", 1)),
        Step("8_7_0", Pass, Click("GetMc0")),
        Step("8_8", Use("OpenBtn0", 2)),
        Step("8", Click("Next")),
    ];

    static List<RoomStep> Ambrel_9() => [
        Step("9_0", Click("GetMc0")),
        Step("9_1", Click("OpenBtn0"), Click("GetMc0")),
        Step("9_2", Use("OpenBtn0", 3)),
        Step("9_2_0", Clue("Ambrel_9_GameInfo1")),
        Step("9_2", Click("GetMc0")),
        Step("9_2", Click("GetMc1")),
        Step("9_3", Use("OpenBtn0", 1)),
        Step("9_3", Use("OpenBtn0", 4)),
        Step("9_3_0", Pass),
        Step("9_3", Click("OpenBtn1")),
        Step("9_4", Click("OpenBtn0"), Click("GetMc0")),
        Step("9_6", Use("OpenBtn0", 6), Pass),
        Step("9", Click("Next")),
    ];

    static List<RoomStep> Ambrel_10() => [
        Step("10_0", Click("GetMc0")),
        Step("10_1", Click("GetMc0")),
        Step("10_1_0", Pass),
        Step("10_2", Use("OpenBtn0", 2), Clue("tips02")),
        Step("10_2", Click("GetMc0")),
        Step("10_3", Use("OpenBtn0", 4)),
        Step("10_3_0", Pass),
        Step("10_4", Click("GetMc0")),
        Step("tool_1", Click("GetMc0"), Clue("tips01"), Click("GetMc0")),
        Step("10_5", Use("OpenBtn0", 6)),
        Step("10_5_0", Clue("tips05")),
        Step("10_5", Click("GetMc0")),
        Step("10_6", Use("OpenBtn0", 1)),
        Step("10_4_0", Clue("tips06")),
        Step("10_4", Click("GetMc1")),
        Step("10_7", Use("OpenBtn0", 0)),
        Step("10", Click("Next")),
    ];

    static List<RoomStep> Ambrel_11() => [
        Step("11_0", Click("OpenBtn0"), Click("OpenBtn1")),
        Step("11_1", Visit),
        Step("tool_0", Click("OpenBtn0"), Clue("Ambrel_11_GameInfo0"), Click("OpenBtn1")),
        Step("11_2", Visit),
        Step("11_6_0", Clue("Ambrel_11_GameInfo1")),
        Step("11_6", Click("GetMc0")),
        Step("11_3", Use("OpenBtn0", 6), Click("OpenBtn1")),
        Step("11_3", Use("OpenBtn2", 0), Click("OpenBtn3")),
        Step("11_4", Use("OpenBtn0", 2)),
        Step("11_4", Use("OpenBtn1", 3)),
        Step("11_5", Click("GetMc0")),
        Step("11_5", Click("GetMc1")),
        Step("11_7", Use("OpenBtn0", 4), Pass),
        Step("11", Click("Next")),
    ];

    static List<RoomStep> Ambrel_12() => [
        Step("12_0", Click("GetMc0")),
        Step("12_0", Click("GetMc1")),
        Step("12_1", Visit),
        Step("12_1", Click("GetMc0")),
        Step("12_2", Use("OpenBtn0", 1)),
        Step("12_8", Use("OpenBtn0", 4), Pass),
        Step("12_3", Click("OpenBtn0")),
        Step("12_7", Use("OpenBtn0", 0)),
        Step("12_4", Click("GetMc0")),
        Step("12_6_0", Clue("Ambrel_12_GameInfo2")),
        Step("12_6", Click("GetMc0")),
        Step("12_9", Use("OpenBtn0", 2)),
        Step("12_9", Use("OpenBtn0", 3)),
        Step("12_9", Pass),
        Step("12", Click("Next")),
    ];

    static List<RoomStep> Ambrel_13() => [
        Step("13_0", Click("GetMc0")),
        Step("13_1", Use("OpenBtn0", 0), Click("GetMc0")),
        Step("13_2_0", Clue("Ambrel_13_GameInfo0")),
        Step("13_2", Click("GetMc0")),
        Step("13_0", Click("OpenBtn0"), Click("OpenBtn1")),
        Step("13_0_0", Use("OpenBtn0", 1), Click("GetMc0")),
        Step("13_3", Use("OpenBtn0", 3), Click("GetMc0")),
        Step("13_4", Use("OpenBtn0", 4), Pass, Click("GetMc0")),
        Step("13_5_0", Use("OpenBtn0", 5)),
        Step("13_5", Click("Next0")),
    ];

    static List<RoomStep> Ambrel_14() => [
        Step("14_0", Visit),
        Step("14_1", Click("GetMc0")),
        Step("14_1_0", Clue("Ambrel_14_GameInfo0")),
        Step("14_1", Click("GetMc1")),
        Step("14_2", Use("OpenBtn0", 2), Click("GetMc0")),
        Step("14_3_0", Use("OpenBtn0", 3), Pass),
        Step("14_3", Click("GetMc0")),
        Step("14_4", Clue("Ambrel_14_GameInfo1"), Click("GetMc0")),
        Step("14", Use("OpenBtn0", 4), Click("GetMc0")),
        Step("14_5", Use("OpenBtn0", 1)),
        Step("14", Click("Next")),
    ];
}
