using System.Numerics;

/// <summary>Pots in a row, with a picture painted across them: two change places, until it is whole.</summary>
sealed class PottingGame : PuzzleGame<Numbers, (int One, int Other)>
{
    const double SwapSeconds = .4, LookSeconds = .5;

    readonly ClickButton[] baseButtons;
    readonly Vector2[] places;
    readonly Exchange hand;

    /// <param name="start">The place of each pot, as it is drawn. Its own has its number.</param>
    public PottingGame(RoomPart part, ClickButton[] baseButtons, Anim[] showLights, ClickButton resetBtn, int[] start) : base(part, new Slots(start, [.. start.Order()]))
    {
        this.baseButtons = baseButtons;
        places = [.. start.Order().Select(place => baseButtons[Array.IndexOf(start, place)].Home)];
        hand = new(baseButtons, pot => places[Now[pot]], () => IsOpen, (one, other) => Act((one, other)), showLights);
        (ResetButton, Solution, Pace, WinAfter) = (resetBtn, [.. WayFrom(Now)], LookSeconds, LookSeconds);
        Wire();
    }

    public override IEnumerable<Gesture> Way => WayFrom(Now).Select(GestureOf);

    static IEnumerable<(int One, int Other)> WayFrom(Numbers state) => Slots.Way(state, [.. state.Order()]);

    protected override Gesture GestureOf((int One, int Other) move) =>
        new(baseButtons[move.One], [baseButtons[move.One].Middle + baseButtons[move.Other].OnScreen - baseButtons[move.One].OnScreen]);

    protected override void Sound((int One, int Other) move) { } // heard when they stand

    protected override void Draw(Numbers state) => hand.Draw();

    protected override void Show(Numbers before, (int One, int Other) move, Numbers after, Action end) => hand.Move(move.One, move.Other, SwapSeconds, () =>
    {
        AudioManager.Main.PlayNewSound("wisk_04_huapen", false, null);
        end();
    });
}
