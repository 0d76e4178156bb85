sealed class Elmaq_10_3 : RoomPart
{
    static readonly int[] winIndexs = [2, 0, 1, 3];
}
sealed class Elmaq_10_4 : RoomPart
{
    static readonly int[] moveY = [0, 118, 106, 94];
}
