sealed class Elmaq_10_3 : RoomPart
{
    static readonly int[] winIndexs = [2, 0, 1, 3];
}
sealed class Elmaq_10_4 : RoomPart
{
    static readonly int[] moveY = [0, 118, 106, 94];
}
sealed class Elmaq_10_6_0 : RoomPart
{
    static readonly int[] nestCells = [1, 0, 3, 0, 0, 1, 2, 1, 4, 1, 1, 2, 3, 2, 0, 3, 2, 3, 4, 3, 1, 4, 3, 4];
    static readonly int[] duckHomes = [1, 3, 4, 8, 10];
    static readonly int[] duckStarts = [10, 1, 0, 4, 11];
    static readonly int[] passIndexs = [2, 2, 8, 8, 3, 3, 1, 1, 3, 3];
}
