/// <summary>Three stone discs with a sea serpent. The first disc turns the second along with it, the second turns the third.</summary>
sealed class DragToRotateTheDisc(RoomPart part, int[] start) : LinkedDiscs(part, start)
{
    ClickButton[] rotateObjs; SceneObject[] games;

    protected override void Init() => Turn(rotateObjs, takes: [1, 2, Alone], disc => $"tnf_yuanpan{disc}", lights: games);
}
