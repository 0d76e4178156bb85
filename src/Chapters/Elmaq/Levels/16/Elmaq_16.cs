using static Elmaq_16;

sealed class Elmaq_16 : RoomPart
{
    protected override void Init() { }
}
sealed class Elmaq_16_1_0 : RoomPart
{
    static readonly int[] startPassWord = [5, 12, 2, 9];
    static readonly int[] endPassWord = [10, 13, 6, 3];     // snail, crab, fish, rabbit
    protected override void Init() { }
}
sealed class Elmaq_16_2_0 : RoomPart
{
    static readonly int[] mapData = [12, 0, 8, 13, 4, 14, 15, 1, 9, 5, 2, 6, 3, 10, 7, 11];
    protected override void Init() { }
}
sealed class Elmaq_16_4_0 : RoomPart
{
    static readonly int[] answerValue = [7, 2, 9, 4];
    protected override void Init() { }
}
