/// <summary>Three stone rings with a lion and his sheep; the outer one takes the middle one along, that one the inner one.</summary>
sealed class Room36RotationDiscGame(RoomPart part, int[] start) : LinkedDiscs(part, start)
{
    ClickButton[] rotateObjs; SceneObject[] games;

    protected override void Init() => Turn(rotateObjs, takes: [1, 2, Alone], _ => "sarn_chilun0", lights: games);
}
