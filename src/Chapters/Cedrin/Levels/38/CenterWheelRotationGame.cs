/// <summary>A round picture of three rings. The outer ring turns the middle one along with it, and the middle one turns the inner one.</summary>
sealed class CenterWheelRotationGame(RoomPart part, int[] start) : LinkedDiscs(part, start, places: 12)
{
    ClickButton[] rotateObjs;

    protected override void Init() => Turn(rotateObjs, takes: [1, 2, Alone], _ => "sarn_chilun0");
}
