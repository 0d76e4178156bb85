/// <summary>Eggs in numbered cups, to be sorted by size, with the smallest first. Any two can swap places.</summary>
/// <param name="start">The place of each cup at the start.</param>
sealed class PickUpCup_1(RoomPart part, int[] start) : SwappingGame(part, new Slots(start, goal: [.. Enumerable.Range(0, start.Length)]))
{
    ClickButton[] clickPassword; Anim[] hightLightObj;

    protected override void Init()
    {
        IsToy = true;
        Swap(clickPassword, "glass.clink", lift: hightLightObj, seconds: .8);
    }
}
