/// <summary>Four balls of wool with a piece of one thread on each; all but the third take another one along.</summary>
sealed class DragToRotateTheConnect(RoomPart part, int[] start) : LinkedDiscs(part, start)
{
    ClickButton[] rotateObjs;

    protected override void Init() => Turn(rotateObjs, takes: [1, 2, Alone, 0], _ => "kdb_06_zhuanlun");
}
