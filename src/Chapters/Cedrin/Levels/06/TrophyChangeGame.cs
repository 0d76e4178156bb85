/// <summary>Prize cups on a dusty board. Any two can swap places. The foot of each cup has as many corners as its own place has nails.</summary>
/// <param name="start">The place of each cup at the start.</param>
sealed class TrophyChangeGame(RoomPart part, int[] start) : SwappingGame(part, new Slots(start, goal: [.. Enumerable.Range(0, start.Length)]))
{
    ClickButton[] changeObjBtnArr;

    /// <summary>The cups that the player has to find first.</summary>
    public SceneObject[] Found => [changeObjBtnArr[2], changeObjBtnArr[3]];

    protected override void Init() => Swap(changeObjBtnArr, "metal.drop", seconds: .8);
}
