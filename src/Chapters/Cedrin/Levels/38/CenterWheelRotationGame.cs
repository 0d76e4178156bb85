/// <summary>A round picture of three rings; the outer one takes the middle one along, that one the inner one.</summary>
sealed class CenterWheelRotationGame(RoomPart part, int[] start) : LinkedDiscs(part, start, places: 12)
{
    ClickButton[] rotateObjs;

    protected override void Init() => Turn(rotateObjs, takes: [1, 2, Alone], _ => "sarn_chilun0");
}
