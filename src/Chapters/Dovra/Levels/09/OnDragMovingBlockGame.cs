using System.Numerics;

/// <summary>Fifteen animals in a stable, each in another one's stall. The only way home leads through a corridor. An animal that reaches the stall with its own picture lies down there.</summary>
sealed class OnDragMovingBlockGame(RoomPart part) : SlidingGame(part, new Sites(lines, Mixed(), goal: [.. Enumerable.Range(Corridor, Animals)]))
{
    // The corridor, then the stalls above and below it. The last field of the corridor has no stall, so an animal can wait there.
    const int Corridor = 9, Above = 8, Animals = 15, Yard = Corridor - 1;
    const int Rabbit = 2, Frog = 14, RabbitStall = 4, FrogStall = 11;       // the two animals that the player finds later, and the stalls where they start
    const double HomeSeconds = 1;

    static readonly int[][] lines =
    [
        [.. Enumerable.Range(0, Corridor)],
        .. Enumerable.Range(0, Animals).Select(stall => (int[])[stall < Above ? stall : stall - Above, Corridor + stall])
    ];
    static readonly Vector2[] places =
    [
        .. Enumerable.Range(0, Corridor).Select(column => PlaceOf(column, 360)),
        .. Enumerable.Range(0, Animals).Select(stall => stall < Above ? PlaceOf(stall, 226) : PlaceOf(stall - Above, 494))
    ];

    ClickButton[] clickButtonS; ClickButton board; SceneObject[] awake, asleep;

    static Vector2 PlaceOf(int column, float y) => new(116 + column * 118, y);

    protected override void Init()
    {
        Solution = WayHome();
        Slide(clickButtonS, places, sizes: [52], "wood.tap", board);
    }

    /// <summary>Puts the animals into random stalls, none of them into its own.</summary>
    static int[] Mixed()
    {
        while (true)
        {
            var stalls = new Queue<int>(QVTool.Random.sort(Enumerable.Range(0, Animals).Except([RabbitStall, FrogStall]).ToArray()));
            int[] start = [.. Enumerable.Range(0, Animals).Select(animal => animal == Rabbit ? RabbitStall : animal == Frog ? FrogStall : stalls.Dequeue())];
            if (!start.Index().Any(animal => animal.Item == animal.Index)) return [.. start.Select(stall => Corridor + stall)];
        }
    }

    /// <summary>One animal waits in the yard while others go home, each to the stall that has just become free. When its own stall is free, it goes home, too.</summary>
    List<(int Animal, int Site)> WayHome()
    {
        var way = new List<(int Animal, int Site)>();
        var now = Now;
        for (int first = 0; first < Animals; first++)
        {
            if (IsHome(now, first)) continue;
            int free = now[first];
            Go(first, Yard);
            while (free != Corridor + first)
            {
                int animal = free - Corridor, before = now[animal];
                Go(animal, free);
                free = before;
            }
            Go(first, free);
        }
        return way;

        void Go(int animal, int site)
        {
            way.Add((animal, site));
            now = now.With((animal, site));
        }
    }

    static bool IsHome(Numbers state, int animal) => state[animal] == Corridor + animal;

    protected override void Look(Numbers state)
    {
        for (int animal = 0; animal < Animals; animal++)
            (awake[animal].Active, asleep[animal].Active) = (!IsHome(state, animal), IsHome(state, animal));
    }

    protected override void Land((int Piece, int Site) move)
    {
        base.Land(move);
        if (IsHome(Now, move.Piece)) PlayNewSound("animal.home");
    }

    protected override double SolveSeconds => HomeSeconds;

    /// <summary>Sends all animals home at once.</summary>
    protected override async Task Solve(Routine routine)
    {
        foreach (var (animal, block) in clickButtonS.Index()) block.MoveTo(places[Corridor + animal], HomeSeconds);
        await routine.Seconds(HomeSeconds);
    }
}
