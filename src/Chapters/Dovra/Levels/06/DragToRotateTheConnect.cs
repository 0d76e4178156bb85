/// <summary>Four balls of wool, each with a piece of the same thread. All except the third turn another ball with them.</summary>
sealed class DragToRotateTheConnect(RoomPart part, int[] start) : LinkedDiscs(part, start)
{
    ClickButton[] rotateObjs;

    protected override void Init() => Turn(rotateObjs, takes: [1, 2, Alone, 0], _ => "kdb_06_zhuanlun");
}
