using System.Numerics;

/// <summary>Pots in a row, with a picture painted across them: two change places, until it is whole.</summary>
/// <param name="start">The place of each pot, as it is drawn. Its own has its number.</param>
sealed class PottingGame(RoomPart part, int[] start) : PuzzleGame<Numbers, (int One, int Other)>(part, new Slots(start, [.. start.Order()]))
{
    const double SwapSeconds = .4, LookSeconds = .5;

    ClickButton[] baseButtons; Anim[] showLights; ClickButton resetBtn;
    Exchange hand;

    protected override void Init()
    {
        Vector2[] places = [.. start.Index().OrderBy(pot => pot.Item).Select(pot => baseButtons[pot.Index].Home)];
        hand = new(baseButtons, pot => places[Now[pot]], () => IsOpen, (one, other) => Act((Math.Min(one, other), Math.Max(one, other))), showLights);
        (ResetButton, Solution, Pace, WinAfter) = (resetBtn, [.. WayFrom(Now)], LookSeconds, LookSeconds);
        Wire();
    }

    public override IEnumerable<Gesture> Way => WayFrom(Now).Select(GestureOf);

    static IEnumerable<(int One, int Other)> WayFrom(Numbers state) => Slots.Way(state, [.. state.Order()]);

    protected override Gesture GestureOf((int One, int Other) move)
    {
        var (from, to) = (baseButtons[move.One], baseButtons[move.Other]);
        return new(from, [from.Middle + to.OnScreen - from.OnScreen]);
    }

    protected override void Sound((int One, int Other) move) { } // heard when they stand

    protected override void Draw(Numbers state) => hand.Draw();

    protected override void Show(Numbers before, (int One, int Other) move, Numbers after, Action end) => hand.Move(move.One, move.Other, SwapSeconds, () =>
    {
        AudioManager.Main.PlayNewSound("wisk_04_huapen", false, null);
        end();
    });
}
