using static Elmaq_30;

sealed class Elmaq_30_4_0 : RoomPart
{
    public static readonly int[] tarImgIndex = [14, 18, 0, 9, 29], noteHeads = [3, 0, 4, 1, 2], pegNotes = [2, 4, 0, 3, 1], frogTime = [28];
}
