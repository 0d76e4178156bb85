sealed class Elmaq_15_5_0 : RoomPart
{
    static readonly int[] answerValue = [2, 1, 0, 3];       // jumps, lies, stands, rears up
}
