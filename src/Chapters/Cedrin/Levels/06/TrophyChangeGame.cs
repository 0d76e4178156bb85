/// <summary>Prize cups on a dusty board. Any two can swap places. A cup stands firm if its foot has as many corners as its place has nails. Otherwise it wobbles.</summary>
/// <param name="start">The place of each cup at the start.</param>
sealed class TrophyChangeGame(RoomPart part, int[] start) : SwappingGame(part, new Slots(start, goal: [.. Enumerable.Range(0, start.Length)]))
{
    ClickButton[] changeObjBtnArr; SceneObject[] loose, firm;

    /// <summary>The cups that the player has to find first.</summary>
    public SceneObject[] Found => [changeObjBtnArr[2], changeObjBtnArr[3]];

    protected override void Init() => Swap(changeObjBtnArr, "metal.drop", seconds: .8);

    protected override void Look(Numbers state)
    {
        for (int i = 0; i < firm.Length; i++) loose[i].Active = !(firm[i].Active = state[i] == i);
    }
}
