/// <summary>Pots in a row, with a picture painted across them. The player swaps two at a time until the picture is whole.</summary>
/// <param name="start">The place of each pot at the start. Pot n belongs in place n.</param>
sealed class PottingGame(RoomPart part, int[] start) : SwappingGame(part, new Slots(start, [.. start.Order()]))
{
    ClickButton[] baseButtons; Anim[] showLights;

    protected override void Init()
    {
        HasWinSound = false;        // the caterpillar chimes instead
        Pace = WinAfter = .5;
        Swap(baseButtons, "wisk_04_huapen", showLights, seconds: .3, lands: false);
    }
}
