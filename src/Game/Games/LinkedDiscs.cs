using System.Numerics;

namespace Latchlight;

/// <summary>Discs with a piece of one line on each. The finger turns a disc round its middle, and it may take another one along. Let go, they settle on the nearest of their places; upright, they join the line.</summary>
/// <param name="start">The place of each disc at first, from 0.</param>
/// <param name="places">On which each disc can rest, once round.</param>
public abstract class LinkedDiscs(RoomPart part, int[] start, int places = 16) : PuzzleGame(part)
{
    /// <summary>Stands for the disc that is taken along, where there is none.</summary>
    protected const int Alone = -1;

    const double SettleSeconds = .4;

    readonly float step = 360f / places;
    IReadOnlyList<ClickButton> discs = [];
    IReadOnlyList<SceneObject> lights = [];
    int[] takes = [], order = []; // each disc takes along only one that comes later
    readonly int[] stands = [.. start]; // the place of each

    IReadOnlyList<Turner> hands = [];
    bool isSettling;

    protected override bool IsMoving => isSettling || hands.Any(hand => hand.IsHeld);
    protected override double SolveSeconds => order.Length * SettleSeconds;

    public override IEnumerable<Gesture> Way => order.Select(disc => new Gesture(discs[disc], hands[disc].HandTo(0)));

    /// <summary>Says what turns.</summary>
    /// <param name="takes">The disc that each one takes along, or <see cref="Alone"/>.</param>
    /// <param name="sound">What is heard of each disc.</param>
    /// <param name="lights">One for each disc, seen while it turns.</param>
    protected void Turn(ClickButton[] discs, int[] takes, Func<int, string> sound, SceneObject[]? lights = null)
    {
        (this.discs, this.takes, this.lights) = (discs, takes, lights ?? []);
        order = [.. Enumerable.Range(0, discs.Length).OrderByDescending(TakenBy)];
        hands = [.. discs.Select((disc, i) => new Turner(disc, () => IsOpen, step, () => sound(i), to => LetGo(i, to), by => Follow(i, by)))];
        Light([]);
        ResetAll(true);

        int TakenBy(int disc) => takes[disc] == Alone ? 0 : 1 + TakenBy(takes[disc]);
    }

    int[] Moved(int disc) => takes[disc] == Alone ? [disc] : [disc, takes[disc]];

    void Light(int[] moved)
    {
        foreach (var (i, light) in lights.Index()) light.Active = moved.Contains(i);
    }

    void Follow(int disc, float by)
    {
        Light(Moved(disc));
        foreach (int moved in Moved(disc)) discs[moved].Rotation += by;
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
        isSettling = true;
        foreach (int disc in moved) discs[disc].TurnTo(stands[disc] * step, SettleSeconds).Then(() => isSettling = false);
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
        if (isSettling) return; // they are just turning there
        foreach (var disc in discs) disc.Rotation = 0;
    }
}
