/// <summary>Three gates of dominoes. In each gate two stones stand, and a third lies on them.
/// The player swaps two stones at a time, and they stand or lie according to their new places.</summary>
/// <param name="start">The place of each stone at first, gate by gate. Three stones carry sign 0, three sign 1, three sign 2.</param>
/// <param name="signs">The sign of each gate.</param>
sealed class StoneGateGame(RoomPart part, int[] start, int[] signs)
    : SwappingGame(part, new Slots(start,
        goal: [.. start.Select((_, stone) => Array.IndexOf(signs, stone / InGate) * InGate + stone % InGate)],
        kinds: [.. start.Select((_, stone) => stone / InGate)]))
{
    const int InGate = 3;

    ClickButton[] baseButtons;

    protected override void Init()
    {
        HasWinSound = false;        // the ball rolls instead
        Swap(baseButtons, "wisk_12_zhipai", seconds: .2, lands: false).TurnOf = stone => Now[stone] % InGate == InGate - 1 ? 90 : 0;
    }
}
