/// <summary>Three stone rings with a lion and his sheep. The outer ring turns the middle one along with it, and the middle one turns the inner one.</summary>
sealed class Room36RotationDiscGame(RoomPart part, int[] start) : LinkedDiscs(part, start)
{
    ClickButton[] rotateObjs; SceneObject[] games;

    protected override void Init() => Turn(rotateObjs, takes: [1, 2, Alone], _ => "sarn_chilun0", lights: games);
}
