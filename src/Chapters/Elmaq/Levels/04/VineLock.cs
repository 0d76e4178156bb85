using System.Numerics;

/// <summary>Insects on the stems of a vine. The player taps one and then a free place, or drags it there.
/// They crawl along the stems and never past each other.</summary>
sealed class VineLock : Lock
{
    const double StepSeconds = .2;
    const float Near = 66;

    // The foot of the vine with its two ends, and four stems on it.
    static readonly int[][] lines = [[0, 1, 5, 9, 13, 17], [1, 2, 3, 4], [5, 6, 7, 8], [9, 10, 11, 12], [13, 14, 15, 16]];

    readonly ClickButton[] insects, places;
    readonly SceneObject[] lights, goals;
    readonly Sites vine;
    readonly Choice chosen;
    int wanted = -1; // the place to which the player drags an insect that is still crawling
    bool isMoving, isPulled, isFresh;

    /// <param name="lights">Show which insect is chosen.</param>
    /// <param name="goals">Show where the chosen insect can go.</param>
    public VineLock(RoomPart part, ClickButton[] insects, ClickButton[] places, SceneObject[] lights, SceneObject[] goals,
        int[] start, int[] answer, string clue)
        : base(part, start, answer, clue)
    {
        (this.insects, this.places, this.lights, this.goals) = (insects, places, lights, goals);
        vine = new(lines, start, answer, stops: [0, 17, .. start, .. answer]);
        chosen = new(part.Panel, Light);
        foreach (var (i, insect) in insects.Index())
        {
            insect.MeansPlace = true;
            Touch hand = null!;
            hand = new(insect, () => !isMoving && !IsSolved, take: () => Take(i), pull: () => Pull(i, hand), drop: LetGo, tap: () =>
            {
                if (!isFresh) LetGo();
            });
        }
        foreach (var (i, place) in places.Index())
        {
            place.clickSnd = "none";
            place.MeansPlace = true;
            place.onDown += () =>
            {
                if (chosen.Piece >= 0 && !isMoving) Go(chosen.Piece, i);
            };
        }
        chosen.Clear();
    }

    public override bool IsForgetful => true;

    protected override IEnumerable<Gesture> GesturesFor(int[] answer)
    {
        var way = Search.SolutionFrom(vine, new([.. Now])) ?? [];
        return way.SelectMany<(int Insect, int Place), Gesture>(move => [insects[move.Insect], places[move.Place]]);
    }

    void Take(int insect)
    {
        isFresh = chosen.Piece != insect;
        chosen.Set(insect);
    }

    void LetGo()
    {
        isPulled = false;
        if (!isMoving) chosen.Clear();
    }

    void Pull(int insect, Touch hand)
    {
        if (chosen.Piece != insect || hand.IsTap) return;
        isPulled = true;
        var finger = Finger.instance;
        int nearest = Enumerable.Range(0, places.Length).MinBy(place => Vector2.Distance(places[place].OnScreen, finger.Position));
        if (Vector2.Distance(places[nearest].OnScreen, finger.Position) >= Near) return;
        if (isMoving) wanted = nearest;
        else Go(insect, nearest);
    }

    void Go(int insect, int place)
    {
        wanted = -1;
        if (vine.Route(new([.. Now]), insect, place) is not { } way) return;
        isMoving = true;
        Now[insect] = place;
        Play("wisk_04_wenzhang");
        var gate = GameManager.instance!.Hold(Life, keepsFinger: true);
        Routine.Start(Life, async routine =>
        {
            foreach (int next in way.Skip(1))
            {
                var step = PlaceFor(insect, next) - insects[insect].Position;
                insects[insect].TurnTo(next == place ? 0 : float.RadiansToDegrees(MathF.Atan2(step.X, -step.Y)), StepSeconds);
                insects[insect].MoveTo(PlaceFor(insect, next), StepSeconds).Ease(Ease.Linear);
                await routine.Seconds(StepSeconds);
            }
            isMoving = false;
            chosen.Set(isPulled ? insect : -1);
            if (wanted >= 0) Go(insect, wanted);
            gate.Dispose();
            if (!isMoving) Judge();
        });
    }

    /// <summary>Lights the chosen insect and the places where it can go.</summary>
    void Light(int insect)
    {
        lights.Only(insect);
        foreach (var (i, goal) in goals.Index()) goal.Visible = insect >= 0 && vine.Route(new([.. Now]), insect, i) != null;
    }

    protected override void Draw()
    {
        foreach (var (i, insect) in insects.Index()) insect.Position = PlaceFor(i, Now[i]);
    }

    // Two of the insects are in groups of their own.
    Vector2 PlaceFor(int insect, int place) => insects[insect].Parent?.FromScreen(places[place].OnScreen) ?? places[place].Position;
}
