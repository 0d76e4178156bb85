sealed class Elmaq_13_2_0 : RoomPart
{
    static readonly int[] tarImgsIndex = [2, 0, 3, 1];
}
sealed class Elmaq_13_3_0 : RoomPart
{
    static readonly int[] tarIconIndexs = [2, 0, 3, 1];
    static readonly int[] hubSigns = [1, 3, 0, 2];
    static readonly int[] tarRotateCounts = [4, 1, 5, 2];
}
sealed class Elmaq_13_7_0 : RoomPart
{
    static readonly int[] m_answerValue = [7, 2, 9, 4];
}
