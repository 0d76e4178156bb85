/// <summary>Glass blossoms in sockets. Any two can swap places. A blossom under the pattern of its own juice lights up.</summary>
/// <param name="start">The socket of each blossom at the start.</param>
sealed class OnClickObjChange(RoomPart part, int[] start) : SwappingGame(part, new Slots(start, goal: [.. Enumerable.Range(0, start.Length)]))
{
    ClickButton[] changeObjBtnArr; SceneObject[] lit;

    int burning;

    protected override void Init() => Swap(changeObjBtnArr, "glass.clink", seconds: .8);

    protected override void Look(Numbers state)
    {
        for (int i = 0; i < lit.Length; i++) lit[i].Visible = state[i] == i;
        int now = lit.Count(lamp => lamp.Visible);
        if (now > burning && !IsSolved) PlayNewSound("cedrin_27_dengpaoliang");
        burning = now;
    }
}
