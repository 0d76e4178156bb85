sealed class Elmaq_39_3_0 : RoomPart
{
    static readonly int[] calledAnimals = [2, 0, 3, 1, 5];
    static readonly int[] allCalls = [1, 1, 0, 0, 0,  1, 1, 1, 1, 0,  0, 0, 1, 1, 1,  0, 0, 0, 1, 1,  0, 1, 0, 1, 0,  0, 0, 1, 0, 0,  1, 1, 0, 1, 1,  1, 0, 1, 0, 1];
    static readonly int[] tarImgIndex = [4, 1, 5, 2, 6];
}
