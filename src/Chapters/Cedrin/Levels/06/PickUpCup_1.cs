/// <summary>Eggs in numbered cups, which belong on their shelf from the smallest to the largest. Any two change places.</summary>
/// <param name="start">The place of each cup at first.</param>
sealed class PickUpCup_1(RoomPart part, int[] start) : SwappingGame(part, new Slots(start, goal: [.. Enumerable.Range(0, start.Length)]))
{
    ClickButton[] clickPassword; Anim[] hightLightObj;

    protected override void Init()
    {
        IsToy = true;
        Swap(clickPassword, "glass.clink", lift: hightLightObj, seconds: .8);
    }
}
