/// <summary>A groove of six sites, closed to a ring by a turntable. Only one end of the groove meets the table at a time.
/// A cube on the table turns with it.</summary>
/// <remarks>A state holds the site of each cube, then each cube's quarter turns to the right, then the position of the table: 0 or 1.</remarks>
/// <param name="goal">The site of each cube in the solution, where all must also be upright.</param>
sealed class CubeTrack(int[] start, int[] goal) : Rules<Numbers, (int Cube, Side Side)>
{
    public const int Table = 6;

    /// <summary>Takes the place of the cube in the move that turns the table.</summary>
    public const int Turn = -1;

    //  3-4-5
    //  2   |
    //  1---T     site 0 is a dead end below 1
    //  0
    static readonly (int From, Side Side, int To)[] lines =
        [(0, Side.Up, 1), (1, Side.Up, 2), (2, Side.Up, 3), (3, Side.Right, 4), (4, Side.Right, 5), (1, Side.Right, Table), (Table, Side.Up, 5)];

    readonly int cubes = start.Length;

    public override Numbers Start { get; } = new([.. start, .. start.Select(_ => 0), 0]);

    public int TurnsOf(Numbers state, int cube) => state[cubes + cube];
    public int TableOf(Numbers state) => state[2 * cubes];

    /// <summary>The next site along the groove in one direction, or -1.</summary>
    int Next(Numbers state, int site, Side side)
    {
        foreach (var (from, way, to) in lines)
        {
            bool isBack = site == to && side == (Side)(((int)way + 2) % 4);
            if (!isBack && (site, side) != (from, way)) continue;
            int end = isBack ? from : to, other = site == Table ? end : site;
            return site != Table && end != Table || other == (TableOf(state) == 0 ? 1 : 5) ? end : -1;
        }
        return -1;
    }

    public override IEnumerable<(int Cube, Side Side)> Moves(Numbers state)
    {
        yield return (Turn, default);
        for (int cube = 0; cube < cubes; cube++)
            foreach (var side in Enum.GetValues<Side>())
                if (Next(state, state[cube], side) is >= 0 and var site && !state.Take(cubes).Contains(site)) yield return (cube, side);
    }

    public override Numbers Apply(Numbers state, (int Cube, Side Side) move)
    {
        if (move.Cube != Turn) return state.With((move.Cube, Next(state, state[move.Cube], move.Side)));
        int quarter = TableOf(state) == 0 ? 1 : -1;
        state = state.With((2 * cubes, 1 - TableOf(state)));
        int rider = state.IndexOf(Table);
        return rider < 0 ? state : state.With((cubes + rider, (TurnsOf(state, rider) + quarter + 4) % 4));
    }

    public override bool Solved(Numbers state) => state.Take(cubes).SequenceEqual(goal) && Enumerable.Range(0, cubes).All(cube => TurnsOf(state, cube) == 0);
}
