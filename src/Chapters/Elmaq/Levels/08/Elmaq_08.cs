sealed class Elmaq_08_2 : RoomPart
{
    static readonly int[] kuanDus = [112, 92, 100, 94, 118, 92];
    static readonly int[] curPosIndex = [1, 4, 0, 3, 5, 2];
    static readonly int[] winPosIndex = [3, 0, 5, 2, 4, 1];
}
sealed class Elmaq_08_4_0 : RoomPart
{
    static readonly int[] endPassWord = [15, 5];
    static readonly int[] endPassWord2 = [8, 12];
    static readonly int[] slideStart = [3, 18];
}
sealed class Elmaq_08_0_0 : RoomPart
{
    static readonly int[] paneCells = [3, 4, 7, 8, 9, 15, 16, 20, 21, 22, 14, 19, 22, 23, 24, 12, 13, 14, 17, 18, 5, 10, 11, 12, 16, 0, 1, 2, 6, 7];
    static readonly int[] paneDots = [0, 0, 2, 0, 0, 0, 1, 0, 0, 3, 2, 0, 3, 0, 0, 1, 0, 2, 0, 0, 0, 0, 0, 1, 1, 0, 0, 0, 0, 2];
    static readonly int[] lampCells = [7, 12, 14, 16, 22];
    static readonly int[] paneStarts = [216, 90, 980, 90, 300, 276, 980, 276, 980, 462, 132, 546];
}
