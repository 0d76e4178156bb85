using System.Numerics;
using Lock = Latchlight.Lock;

/// <summary>Insects on the stems of a vine: tap one and then a free place, or pull it there. They crawl along the stems, never past each other.</summary>
sealed class VineLock : Lock
{
    const double StepSeconds = .2;
    const float PullStart = 12, Near = 66;

    readonly ClickButton[] insects, places;
    readonly SceneObject[] lights, goals;
    readonly Vine vine;
    int chosen = -1;
    bool isMoving, isPulled, isFresh;

    /// <param name="lights">Shows which insect is chosen.</param>
    /// <param name="goals">Show where it can go.</param>
    public VineLock(RoomPart part, ClickButton[] insects, ClickButton[] places, SceneObject[] lights, SceneObject[] goals, int[] start, int[] answer, string clue)
        : base(part, start, answer, clue, winAfter: 0)
    {
        (this.insects, this.places, this.lights, this.goals, vine) = (insects, places, lights, goals, new(start, answer));
        foreach (var (i, insect) in insects.Index())
        {
            insect.onDown += () => Touch(i);
            insect.onDrag += Pull;
        }
        foreach (var (i, place) in places.Index())
        {
            place.clickSnd = "none";
            place.onDown += () =>
            {
                if (chosen >= 0 && !isMoving) Go(i);
            };
        }
        Choose(-1);
    }

    protected override IEnumerable<Gesture> WayTo(int[] answer) => (Search.Way(vine, new([.. Now])) ?? []).SelectMany<(int Insect, int Place), Gesture>(move => [insects[move.Insect], places[move.Place]]);

    void Touch(int insect)
    {
        if (isMoving || IsSolved) return;
        (isFresh, isPulled) = (chosen != insect, false);
        Choose(insect);
        // Also when something else takes the finger away.
        Run.Current.Clock.When(Life, () => Run.Current.Finger.Held != insects[insect], () =>
        {
            if ((isPulled || !isFresh) && !isMoving) Choose(-1);
            isPulled = false;
        });
    }

    void Pull(Finger finger)
    {
        if (chosen < 0 || isMoving || !isPulled && Vector2.Distance(finger.Position, finger.Start) < PullStart) return;
        isPulled = true;
        int nearest = Enumerable.Range(0, places.Length).MinBy(place => Vector2.Distance(places[place].OnScreen, finger.Position));
        if (Vector2.Distance(places[nearest].OnScreen, finger.Position) < Near) Go(nearest);
    }

    void Go(int place)
    {
        int insect = chosen;
        if (vine.Route(new([.. Now]), insect, place) is not { } way) return;
        isMoving = true;
        Now[insect] = place;
        Play("wisk_04_wenzhang");
        Routine.Start(Life, async routine =>
        {
            foreach (int next in way)
            {
                var step = PlaceFor(insect, next) - insects[insect].Position;
                insects[insect].TurnTo(next == place ? 0 : float.RadiansToDegrees(MathF.Atan2(step.X, -step.Y)), StepSeconds);
                insects[insect].MoveTo(PlaceFor(insect, next), StepSeconds).Ease(Ease.Linear);
                await routine.Seconds(StepSeconds);
            }
            isMoving = false;
            Choose(isPulled ? insect : -1);
            Judge();
        });
    }

    void Choose(int insect)
    {
        chosen = insect;
        foreach (var (i, light) in lights.Index()) light.Active = i == insect;
        foreach (var (i, goal) in goals.Index()) goal.Active = insect >= 0 && vine.Route(new([.. Now]), insect, i) != null;
    }

    protected override void Draw()
    {
        foreach (var (i, insect) in insects.Index()) insect.Position = PlaceFor(i, Now[i]);
    }

    // Two of them lie in groups of their own.
    Vector2 PlaceFor(int insect, int place) => insects[insect].Parent?.FromScreen(places[place].OnScreen) ?? places[place].Position;
}

/// <summary>Four stems of four places on one vine. 1 to 4 are the first stem from its foot to its top, and so on; 0 and 17 are the ends of the vine.</summary>
sealed class Vine(int[] start, int[] goal) : IRules<Numbers, (int Insect, int Place)>
{
    const int Stem = 4, End = 17;
    static readonly int[] feet = [0, 1, 5, 9, 13, End];

    readonly int[] useful = [.. start.Union(goal).Union([0, End])];

    public Numbers Start { get; } = new([.. start]);

    /// <summary>Only to places where it helps to sit: with all of them a search takes forty times as long.</summary>
    public IEnumerable<(int Insect, int Place)> Moves(Numbers state) =>
        from insect in Enumerable.Range(0, state.Count)
        from place in useful
        where Route(state, insect, place) != null
        select (insect, place);

    public Numbers Apply(Numbers state, (int Insect, int Place) move) => state.With((move.Insect, move.Place));
    public bool Solved(Numbers state) => state.SequenceEqual(goal);

    /// <summary>The places on the way, or null if another insect sits there.</summary>
    public IReadOnlyList<int>? Route(Numbers state, int insect, int to)
    {
        var way = new List<int>();
        for (int at = state[insect]; at != to; way.Add(at))
        {
            at = Next(at, to);
            if (state.IndexOf(at) >= 0) return null;
        }
        return way.Count > 0 ? way : null;
    }

    static int Next(int at, int to)
    {
        int foot = FootOf(at), goal = FootOf(to);
        if (foot == goal) return at + Math.Sign(to - at);
        if (at != foot) return at - 1;
        return feet[Array.IndexOf(feet, foot) + Math.Sign(goal - foot)];
    }

    static int FootOf(int place) => place is 0 or End ? place : place - (place - 1) % Stem;
}
