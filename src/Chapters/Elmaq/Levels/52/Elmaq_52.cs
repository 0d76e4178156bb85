sealed class Elmaq_52 : RoomPart
{
    public static readonly int[] thief = [2, 3, 5, 0];
    public static readonly int[] spinX = [-260, -130, -130, 0, 130, 260, -260, 0, -130, 130, 260, 130];
    public static readonly int[] spinY = [-130, -260, 0, -130, -260, -130, 130, 130, 260, 0, 130, 260];
    public static readonly int[] spinOwner = [0, 0, 2, 0, 1, 1, 2, 3, 2, 1, 3, 3];
    public static readonly int[] spinTurn = [0, 90, 90, 180, 90, 180, 0, 0, 270, 270, 180, 270];
    protected override void Init() { }
}
