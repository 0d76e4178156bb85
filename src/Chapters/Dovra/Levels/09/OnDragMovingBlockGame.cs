using System.Numerics;

/// <summary>Fifteen animals in a stable, each in another one's stall. The only way home leads through a corridor.
/// Once all are in the stalls with their own pictures, they lie down.</summary>
sealed class OnDragMovingBlockGame(RoomPart part) : SlidingGame(part, new OnDragMovingBlockGame.Stable())
{
    // The corridor, then the stalls above and below it. The last field of the corridor has no stall, so an animal can wait there.
    const int Corridor = 9, Above = 8, Animals = 15, Yard = Corridor - 1;
    const int Rabbit = 2, Frog = 14, RabbitStall = 4, FrogStall = 11;       // the two animals that the player finds later, and the stalls where they start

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
        Pace = .1;                      // a skip has some twenty moves to show
        Slide(clickButtonS, places, sizes: [52], "wood.tap", board);
    }

    protected override void Look(Numbers state)
    {
        bool areHome = Rules.Solved(state);
        foreach (var animal in awake) animal.Visible = !areHome;
        foreach (var animal in asleep) animal.Visible = areHome;
    }

    /// <summary>Knows a way home from every board, because there are too many boards to search.</summary>
    sealed class Stable() : Sites(lines, Mixed(), goal: [.. Enumerable.Range(Corridor, Animals)])
    {
        /// <summary>Puts the animals into random stalls, none of them into its own.</summary>
        static int[] Mixed()
        {
            while (true)
            {
                var stalls = new Queue<int>(QVTool.Random.sort(Enumerable.Range(0, Animals).Except([RabbitStall, FrogStall]).ToArray()));
                int[] start = [.. Enumerable.Range(0, Animals).Select(animal => animal switch
                {
                    Rabbit => RabbitStall,
                    Frog => FrogStall,
                    _ => stalls.Dequeue(),
                })];
                if (!start.Index().Any(animal => animal.Item == animal.Index)) return [.. start.Select(stall => Corridor + stall)];
            }
        }

        public override List<(int Piece, int Site)> SolutionFrom(Numbers now)
        {
            var way = new List<(int, int)>();
            while (!Solved(now))
            {
                var move = Next(now);
                way.Add(move);
                now = Apply(now, move);
            }
            return way;
        }

        /// <summary>An animal goes home if it can. If none can, those in the corridor step into free stalls.
        /// If the corridor is empty, one waits in the yard, and its stall is free for another.</summary>
        (int Animal, int Site) Next(Numbers now)
        {
            int[] astray = [.. Enumerable.Range(0, Animals).Where(animal => now[animal] != Corridor + animal)];
            var home = astray.Select(animal => (animal, Corridor + animal));
            var aside = from animal in astray
                where now[animal] < Corridor
                from stall in Enumerable.Range(Corridor, Animals)
                select (animal, stall);
            return home.Concat(aside).Append((astray[0], Yard)).First(move => Route(now, move.Item1, move.Item2) != null);
        }
    }
}
