using static Elmaq_23;

sealed class Elmaq_23 : RoomPart
{
    protected override void Init() { }
}

sealed class Elmaq_23_4 : RoomPart
{
    static readonly int[] tarIndex = [0, 1, 1, 0, 1, 0];

    protected override void Init() { }
}
