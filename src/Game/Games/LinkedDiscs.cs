using System.Numerics;

namespace Latchlight;

/// <summary>Discs that each show a piece of one line. The player turns a disc about its middle, and it may turn another one along with it.
/// When the player lets go, the disc settles in its nearest place. The line is complete when all discs are upright.</summary>
/// <param name="start">The place of each disc at the start. 0 is upright.</param>
/// <param name="places">The number of places in a full turn of a disc.</param>
public abstract class LinkedDiscs(RoomPart part, int[] start, int places = 16) : PuzzleGame(part)
{
    /// <summary>Marks a disc that turns no other.</summary>
    protected const int Alone = -1;

    const double SettleSeconds = .4;

    readonly float step = 360f / places;
    IReadOnlyList<ClickButton> discs = [];
    IReadOnlyList<SceneObject> lights = [];
    int[] takes = [], order = []; // order: a disc comes before the one that it turns along
    readonly int[] stands = [.. start]; // the current place of each disc

    IReadOnlyList<Turner> hands = [];

    bool IsSettling => discs.Any(Clock.instance.IsMoving);
    protected override bool IsMoving => IsSettling || hands.Any(hand => hand.IsHeld);
    protected override double SolveSeconds => order.Length * SettleSeconds;

    public override IEnumerable<Gesture> SolvingGestures => order.Select(disc => new Gesture(discs[disc], hands[disc].HandTo(0)));

    private protected override string? MissingCall => discs.Count == 0 ? nameof(Turn) : null;

    /// <summary>Call this once, in <c>Init</c>.</summary>
    /// <param name="takes">For each disc, the one that it turns along, or <see cref="Alone"/>.</param>
    /// <param name="sound">What each disc sounds like.</param>
    /// <param name="lights">One for each disc, which shines while the disc turns.</param>
    protected void Turn(ClickButton[] discs, int[] takes, Func<int, string> sound, SceneObject[]? lights = null)
    {
        (this.discs, this.takes, this.lights) = (discs, takes, lights ?? []);
        order = [.. Enumerable.Range(0, discs.Length).OrderByDescending(ChainLength)];
        hands = [.. discs.Select((disc, i) =>
            new Turner(disc, () => IsOpen, step, () => sound(i), to => LetGo(i, to), by => Follow(i, by), tap: () => Tap(i)) { TapsAtOnce = true })];
        Light([]);
        ResetAll(true);

        int ChainLength(int disc) => takes[disc] == Alone ? 0 : 1 + ChainLength(takes[disc]);
    }

    int[] Moved(int disc) => takes[disc] == Alone ? [disc] : [disc, takes[disc]];

    void Light(int[] moved)
    {
        foreach (var (i, light) in lights.Index()) light.Visible = moved.Contains(i);
    }

    void Follow(int disc, float by)
    {
        Light(Moved(disc));
        foreach (int moved in Moved(disc)) discs[moved].Rotation += by;
    }

    /// <summary>Turns the disc on by one place, even while it still turns. So it keeps up with quick taps.</summary>
    void Tap(int disc)
    {
        if (!hands.Any(hand => hand.IsHeld)) LetGo(disc, (stands[disc] + 1) % places);
    }

    void LetGo(int disc, int to)
    {
        Light([]);
        if (!IsOn) return;
        int by = to - stands[disc] + places;
        foreach (int moved in Moved(disc)) stands[moved] = (stands[moved] + by) % places;
        Settle(Moved(disc));
        if (stands.All(place => place == 0)) Finish();
    }

    void Settle(IEnumerable<int> moved)
    {
        foreach (int disc in moved)
        {
            discs[disc].StopTweens();
            discs[disc].TurnTo(stands[disc] * step, SettleSeconds);
        }
    }

    public override void ResetAll(bool isInstant)
    {
        start.CopyTo(stands, 0);
        if (!isInstant) Settle(order);
        else foreach (var (i, disc) in discs.Index()) disc.Rotation = start[i] * step;
    }

    protected override async Task Solve(Routine routine)
    {
        foreach (int disc in order)
        {
            stands[disc] = 0;
            Settle([disc]);
            await routine.Seconds(SettleSeconds);
        }
    }

    protected override void DrawSolved()
    {
        if (IsSettling) return; // they are already turning there
        foreach (var disc in discs) disc.Rotation = 0;
    }
}
