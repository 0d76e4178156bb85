/// <summary>Quays and water by turns, on nine by nine cells. A bridge is as high as the quay while somebody stands on a plate with its sign.
/// A sailor on a bridge that sinks stands in the water.</summary>
/// <remarks>The state holds the place of each sailor, then whether each lighthouse is lit.</remarks>
sealed class PuzzleBridgeMap() : Sites(Grid(Side, Side), sailors)
{
    public const int Side = 9;
    const int Dark = 100, Lit = 101;        // higher than the number of any cell

    static readonly int[] sailors = [Cell(4, 8), Cell(1, 8), Cell(8, 8)];
    static readonly int[] lighthouses = [Cell(0, 1), Cell(8, 0)];
    static readonly int[] bridges = [Cell(2, 7), Cell(6, 7), Cell(2, 6), Cell(6, 6), Cell(2, 3), Cell(6, 3), Cell(2, 2), Cell(6, 2)];

    // The plates of each bridge.
    static readonly int[][] plates =
        [[Cell(0, 8)], [Cell(2, 5)], [Cell(2, 0), Cell(5, 8), Cell(4, 5)], [Cell(7, 4)], [Cell(5, 1)], [Cell(2, 5)], [Cell(5, 1)], [Cell(0, 8)]];

    public override Numbers Start { get; } = new([.. sailors, Dark, Dark]);

    static int Cell(int x, int y) => y * Side + x;

    public static bool Shines(Numbers state, int lighthouse) => state[sailors.Length + lighthouse] == Lit;
    public static bool IsUp(Numbers state, int bridge) => plates[bridge].Any(plate => state.IndexOf(plate) >= 0);

    /// <summary>True for a quay, and for a bridge that is up.</summary>
    public static bool IsDry(Numbers state, int cell)
    {
        bool isQuay = cell / Side is not (2 or 3 or 6 or 7);
        return isQuay || Array.IndexOf(bridges, cell) is >= 0 and var bridge && IsUp(state, bridge);
    }

    // A sailor can't climb, and he can't cross a bridge that he holds up himself.
    protected override bool CanPass(Numbers state, int piece, int from, int to)
    {
        var others = state.With((piece, Dark));
        return IsDry(others, to) == IsDry(others, state[piece]);
    }

    public override Numbers Apply(Numbers state, (int Piece, int Site) move)
    {
        var after = base.Apply(state, move);
        if (move.Piece != 0) return after;
        int[] way = Route(state, move.Piece, move.Site) ?? [move.Site];
        foreach (var (i, lighthouse) in lighthouses.Index())
            if (way.Contains(lighthouse)) after = after.With((sailors.Length + i, Lit));
        return after;
    }

    public override bool Solved(Numbers state) => Shines(state, 0) && Shines(state, 1);
}
