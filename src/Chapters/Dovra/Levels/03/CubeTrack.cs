/// <summary>A groove of six sites and a turntable that closes it to a ring. Only one end of the groove meets the table at a time, and a cube on it turns along.</summary>
/// <remarks>A state has the site of each cube, then how many quarters each is turned to the right, then how the table is turned: 0 or 1.</remarks>
/// <param name="goal">The site of each cube when all stand upright in their places.</param>
sealed class CubeTrack(int[] start, int[] goal) : IRules<Numbers, (int Cube, Side Side)>
{
    public const int Table = 6;

    /// <summary>Stands for a cube in the move that turns the table.</summary>
    public const int Turn = -1;

    //  3-4-5
    //  2   |
    //  1---T     site 0 is a blind end below 1
    //  0
    static readonly (int From, Side Side, int To)[] lines =
        [(0, Side.Up, 1), (1, Side.Up, 2), (2, Side.Up, 3), (3, Side.Right, 4), (4, Side.Right, 5), (1, Side.Right, Table), (Table, Side.Up, 5)];

    readonly int cubes = start.Length;

    public Numbers Start { get; } = new([.. start, .. start.Select(_ => 0), 0]);

    public int TurnsOf(Numbers state, int cube) => state[cubes + cube];
    public int TableOf(Numbers state) => state[2 * cubes];

    /// <summary>Where the groove leads from a site, or -1.</summary>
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

    public IEnumerable<(int Cube, Side Side)> Moves(Numbers state)
    {
        yield return (Turn, default);
        for (int cube = 0; cube < cubes; cube++)
            foreach (var side in Enum.GetValues<Side>())
                if (Next(state, state[cube], side) is >= 0 and var site && !state.Take(cubes).Contains(site)) yield return (cube, side);
    }

    public Numbers Apply(Numbers state, (int Cube, Side Side) move)
    {
        if (move.Cube != Turn) return state.With((move.Cube, Next(state, state[move.Cube], move.Side)));
        int quarter = TableOf(state) == 0 ? 1 : -1;
        state = state.With((2 * cubes, 1 - TableOf(state)));
        int rider = state.IndexOf(Table);
        return rider < 0 ? state : state.With((cubes + rider, (TurnsOf(state, rider) + quarter + 4) % 4));
    }

    /// <summary>All are home, but these are not upright.</summary>
    public IEnumerable<int> LyingAtTheirGoals(Numbers state) =>
        state.Take(cubes).SequenceEqual(goal) ? Enumerable.Range(0, cubes).Where(cube => TurnsOf(state, cube) != 0) : [];

    public bool Solved(Numbers state) => state.Take(cubes).SequenceEqual(goal) && !LyingAtTheirGoals(state).Any();
}
