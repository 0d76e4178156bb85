/// <summary>Three gates of dominoes. In each gate two stones stand, and a third lies on them. The player swaps two stones at a time, and they stand or lie according to their new places.</summary>
/// <param name="start">The place of each stone at first, gate by gate. Three stones carry sign 0, three sign 1, three sign 2.</param>
/// <param name="signs">The sign of each gate.</param>
sealed class StoneGateGame(RoomPart part, int[] start, int[] signs)
    : SwappingGame(part, new Slots(start, [.. start.Select((_, stone) => Array.IndexOf(signs, stone / InGate) * InGate + stone % InGate)], [.. start.Select((_, stone) => stone / InGate)]))
{
    const int InGate = 3;
    const double Seconds = .2;

    ClickButton[] baseButtons;

    protected override void Init()
    {
        HasWinSound = false;        // the ball rolls instead
        Swap(baseButtons, "wisk_12_zhipai", seconds: Seconds, lands: false);
    }

    protected override void Show(Numbers before, (int One, int Other) move, Numbers after, Action end)
    {
        foreach (int stone in new[] { move.One, move.Other }) baseButtons[stone].TurnTo(Lean(after[stone]), Seconds);
        base.Show(before, move, after, end);
    }

    protected override void Look(Numbers state)
    {
        foreach (var (stone, button) in baseButtons.Index()) button.Rotation = Lean(state[stone]);
    }

    static float Lean(int place) => place % InGate == InGate - 1 ? 90 : 0;
}
