/// <summary>Pots in a row, with a picture painted across them: two change places, until it is whole.</summary>
/// <param name="start">The place of each pot, as it is drawn. Its own has its number.</param>
sealed class PottingGame(RoomPart part, int[] start) : SwappingGame(part, new Slots(start, [.. start.Order()]))
{
    ClickButton[] baseButtons; Anim[] showLights;

    protected override void Init()
    {
        HasWinSound = false;        // the caterpillar chimes
        Pace = WinAfter = .5;
        Swap(baseButtons, "wisk_04_huapen", showLights, seconds: .3, lands: false);
    }
}
