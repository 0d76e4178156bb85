namespace Latchlight;

public static partial class AllStep
{
    static List<RoomStep> Birsk_13() => [
        Step("13_0", Click("OpenBtn0")),
        Step("13_4", Use("OpenBtn0", 4), Pass, Click("OpenBtn1")),
        Step("13_1_0", Click("OpenBtn0"), Click("GetMc0")),
        Step("tool_0", Click("OpenBtn0"), Clue("Birsk_13_GameInfo0"), Click("OpenBtn1")),
        Step("13_1_0", Use("OpenBtn1", 3), Click("OpenBtn2")),
        Step("13_2_0", Use("OpenBtn0", 5)),
        Step("13_2_0_0", Pass),
        Step("13_2", Click("GetMc0")),
        Step("13_3", Use("OpenBtn0", 1)),
        Step("13", Click("OpenBtn1")),
    ];

    static List<RoomStep> Birsk_14() => [
        Step("14_0", Click("GetMc0")),
        Step("14_1", Click("GetMc0")),
        Step("14_2", Use("OpenBtn0", 2), Click("GetMc0")),
        Step("14_3", Use("OpenBtn0", 5), Click("GetMc0")),
        Step("14_3", Click("GetMc1")),
        Step("14_4", Use("OpenBtn0", 1), Click("GetMc0")),
        Step("14_5", Use("OpenBtn0", 0), Pass, Click("GetMc0")),
        Step("14_6", Use("OpenBtn0", 4), Click("Next0")),
    ];

    static List<RoomStep> Birsk_15() => [
        Step("15_0", Click("GetMc0")),
        Step("15_2", Use("OpenBtn0", 0), Clue("Birsk_15_GameInfo0"), Click("GetMc0")),
        Step("15_3", Clue("Birsk_15_GameInfo1"), Click("GetMc0")),
        Step("15_4", Use("OpenBtn0", 3), Click("GetMc0")),
        Step("15_5", Use("OpenBtn0", 1), Click("GetMc0")),
        Step("15_6", Use("OpenBtn0", 2)),
        Step("15", Click("Next0")),
    ];

    static List<RoomStep> Birsk_16() => [
        Step("16_2", Click("GetMc0")),
        Step("16_1", Click("OpenBtn0")),
        Step("16_1", Click("GetMc0")),
        Step("16_0", Click("GetMc0")),
        Step("16_0", Use("OpenBtn0", 2)),
        Step("16_3", Use("OpenBtn0", 1)),
        Step("16_3", Use("OpenBtn0", 0)),
        Step("16_3", Clue("Birsk_16_GameInfo0")),
        Step("16_3", Click("GetMc0")),
        Step("16_4", Use("OpenBtn0", 3)),
        Step("16_4", Click("GetMc0")),
        Step("16_5", Use("OpenBtn0", 4)),
        Step("16_5", Click("OpenBtn1")),
        Step("16_5", Click("OpenBtn2")),
        Step("16_5", Click("GetMc0")),
        Step("16_6", Use("OpenBtn0", 5)),
        Step("16", Click("Next")),
    ];

    static List<RoomStep> Birsk_17() => [
        Step("17_3", Click("GetMc0")),
        Step("17_3", Click("GetMc1")),
        Step("17_2", Use("OpenBtn0", 4)),
        Step("17_2", Clue("Birsk_17_GameInfo0")),
        Step("17_2", Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", 1)),
        Step("tool_0", Clue("Birsk_17_GameInfo1")),
        Step("17_4", Use("OpenBtn0", 5)),
        Step("17_4", Click("GetMc0")),
        Step("17_5", Use("OpenBtn0", 2)),
        Step("17_5", Click("GetMc0")),
        Step("tool_1", Pass),
        Step("17_6", Use("OpenBtn0", 7)),
        Step("17", Click("Next0")),
    ];

    static List<RoomStep> Birsk_18() => [
        Step("18_3", Click("GetMc0")),
        Step("18_4", Click("OpenBtn0"), Use("OpenBtn1", 3), Click("GetMc0")),
        Step("18_5", Use("OpenBtn0", 8), Click("GetMc0")),
        Step("18_6_0", Use("OpenBtn0", 7), Pass),
        Step("18_6", Click("GetMc0")),
        Step("18_0", Click("GetMc0")),
        Step("18_1", Use("OpenBtn0", 1)),
        Step("18_2", Use("OpenBtn0", 2), Click("GetMc0")),
        Step("18_0", Use("OpenBtn0", 6)),
        Step("18_0", Use("OpenBtn0", 5)),
        Step("18_0", Click("GetMc1")),
        Step("tool_0", Pass),
        Step("tool_0", Click("GetMc0")),
        Step("18_7", Use("OpenBtn0", 4)),
        Step("18", Click("Next0")),
    ];

    static List<RoomStep> Birsk_19() => [
        Step("19_0", Click("OpenBtn0")),
        Step("19_0", Click("GetMc0")),
        Step("19_1", Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", 1)),
        Step("19_2", Clue("Birsk_19_GameInfo0")),
        Step("19_2", Click("GetMc0")),
        Step("19_3_0", Use("OpenBtn0", 2)),
        Step("19_3", Click("GetMc0")),
        Step("19_4", Use("OpenBtn0", 5)),
        Step("19_4", Click("GetMc0")),
        Step("19_5", Use("OpenBtn0", 4)),
        Step("19_5", Clue("Birsk_19_GameInfo1")),
        Step("19_5", Click("GetMc0")),
        Step("19_6", Use("OpenBtn0", 3)),
        Step("19", Click("Next")),
    ];

    static List<RoomStep> Birsk_20() => [
        Step("20_0", Click("OpenBtn0")),
        Step("20_1", Click("OpenBtn0")),
        Step("20_1", Clue("Birsk_20_GameInfo1")),
        Step("20_1", Click("GetMc0")),
        Step("20_2", Use("OpenBtn0", 1)),
        Step("20_2", Click("GetMc0")),
        Step("20_3", Clue("Birsk_20_GameInfo2")),
        Step("20_3", Click("GetMc0")),
        Step("20_4", Click("GetMc0")),
        Step("tool_0", Use("OpenBtn0", 3)),
        Step("20_5", Use("OpenBtn0", 5)),
        Step("20_5", Click("GetMc0")),
        Step("20_6", Use("OpenBtn0", 4)),
        Step("20_6", Pass),
        Step("20_6", Click("GetMc0")),
        Step("20_7", Use("OpenBtn0", 6)),
        Step("20", Click("Next0")),
    ];

    static List<RoomStep> Birsk_21() => [
        Step("21_0", Click("GetMc0")),
        Step("21_1", Use("OpenBtn0", 1)),
        Step("21_1", Click("GetMc0")),
        Step("21_3", Use("OpenBtn0", 0), Click("GetMc0")),
        Step("21_2", Click(null)),
        Step("tool_0", Clue("Birsk_21_GameInfo0")),
        Step("21_5", Use("OpenBtn0", 3)),
        Step("21_5", Pass),
        Step("21_5", Click("GetMc0")),
        Step("21_4", Click(null)),
        Step("21_6_0", Clue("Birsk_21_GameInfo1")),
        Step("21", Click("Next0")),
    ];

    static List<RoomStep> Birsk_22() => [
        Step("22_0", Click("GetMc0")),
        Step("22_1_0", Use("OpenBtn0", 3)),
        Step("22_1_0", Pass),
        Step("22_1", Click("GetMc0")),
        Step("22_2", Click("GetMc0")),
        Step("22_2", Click("GetMc1")),
        Step("22_3", Click("OpenBtn0")),
        Step("22_3", Use("OpenBtn1", 9)),
        Step("22_3", Click("GetMc0")),
        Step("22_3", Click("GetMc1")),
        Step("tool_0", Click("OpenBtn0")),
        Step("tool_1", Use("OpenBtn1", 4)),
        Step("22_4", Use("OpenBtn0", 8)),
        Step("22_4", Pass),
        Step("22_4", Click("GetMc0")),
        Step("22_5", Use("OpenBtn0", 2)),
        Step("22", Click("Next0")),
    ];

    static List<RoomStep> Birsk_23() => [
        Step("23_2", Click(null)),
        Step("23_3", Click(null)),
        Step("23_4_0", Clue("Birsk_23_GameInfo1")),
        Step("23_4", Click("GetMc0")),
        Step("23_5", Click("GetMc0")),
        Step("23_5_0", Use("OpenBtn0", 1)),
        Step("23_5", Click("GetMc1")),
        Step("23_0", Click("GetMc0")),
        Step("23_1", Use("OpenBtn0", 0), Click("GetMc0")),
        Step("23_6", Use("OpenBtn0", 2)),
        Step("23_6_0", Use("OpenBtn0", 4), Pass),
        Step("tool_0", Click("GetMc0"), Clue("Birsk_23_GameInfo2"), Click("GetMc0")),
        Step("23_7", Use("OpenBtn0", 3)),
        Step("23", Click("Next0")),
    ];

    static List<RoomStep> Birsk_24() => [
        Step("24_0", Click("GetMc0")),
        Step("24_1", Click("OpenBtn0")),
        Step("24_1", Use("OpenBtn1", 2)),
        Step("24_2", Clue("Birsk_24_GameInfo2")),
        Step("24", Click("GetMc0")),
        Step("24_3", Use("OpenBtn0", 1), Clue("Birsk_24_GameInfo1"), Click("GetMc0")),
        Step("24_0", Use("OpenBtn0", 0)),
        Step("24_0", Click("GetMc1")),
        Step("24_1", Use("OpenBtn2", 3)),
        Step("24_2", Clue("Birsk_24_GameInfo3")),
        Step("24_4", Click(null)),
        Step("24_5", Clue("Birsk_24_GameInfo0")),
        Step("24", Click("Next0")),
    ];

    static List<RoomStep> Birsk_25() => [
        Step("25_0", Click("GetMc0")),
        Step("25_1", Click(null)),
        Step("25_1_0", Use("OpenBtn0", 0)),
        Step("25_1", Click("GetMc0")),
        Step("25_2_0", Clue("Birsk_25_GameInfo1")),
        Step("25_3", Use("OpenBtn0", 1)),
        Step("25_3", Click("OpenBtn2")),
        Step("25_3_0", Pass),
        Step("25_5", Click("GetMc0")),
        Step("25_7", Use("OpenBtn0", 2)),
        Step("25", Click("Next0")),
    ];

    static List<RoomStep> Birsk_26() => [
        Step("26_0_0", Pass),
        Step("26_3_0", Click(null)),
        Step("26_1_0", Clue("Birsk_26_GameInfo0")),
        Step("26_1", Click("GetMc0")),
        Step("26_2", Use("OpenBtn0", 4)),
        Step("26_2", Click("GetMc0")),
        Step("26_3", Use("OpenBtn0", 3)),
        Step("26_3_1", Click("GetMc0")),
        Step("26_2_0", Use("OpenBtn0", 1)),
        Step("26_2_0", Click("GetMc0")),
        Step("26_3_1", Use("OpenBtn0", 0)),
        Step("26_3", Click("GetMc0")),
        Step("26_4", Use("OpenBtn0", 2)),
        Step("26_4", Pass),
        Step("26", Click("Next0")),
    ];

    static List<RoomStep> Birsk_27() => [
        Step("27_0", Click("GetMc0")),
        Step("27_3_0", Use("OpenBtn0", 0), Pass, Click("GetMc0")),
        Step("27_1", Use("OpenBtn0", 3)),
        Step("27_1", Click("GetMc0")),
        Step("27_1", Click("GetMc1")),
        Step("27_2_0", Use("OpenBtn0", 2)),
        Step("27_2", Click("GetMc0")),
        Step("27_2", Click("GetMc1")),
        Step("27_4", Use("OpenBtn0", 1), Clue("Birsk_27_GameInfo0")),
        Step("27_0_0", Clue("Birsk_27_GameInfo3")),
        Step("27", Click("Next0")),
    ];
}
