/// <summary>Three stone discs with a sea serpent; the first takes the second along, the second the third.</summary>
sealed class DragToRotateTheDisc(RoomPart part, int[] start) : LinkedDiscs(part, start)
{
    ClickButton[] rotateObjs; SceneObject[] games;

    protected override void Init() => Turn(rotateObjs, takes: [1, 2, Alone], disc => $"tnf_yuanpan{disc}", lights: games);
}
