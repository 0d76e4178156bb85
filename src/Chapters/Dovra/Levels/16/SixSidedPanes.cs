/// <summary>Thirteen six-sided panes in rows of three, two, three, two and three. Each pane can be rotated.
/// The rows of three can be pushed sideways, and the pane that leaves at one end comes back at the other.</summary>
/// <remarks>A state holds the cell of each pane, then the rotation of each pane in sixths to the right.
/// Moves are numbered: first rotating each pane, then pushing each row to the left and to the right. <c>~pane</c> rotates a pane back.</remarks>
sealed class SixSidedPanes(int[] cells, int[] turns) : Rules<Numbers, int>
{
    public const int Panes = 13, Sides = 6;

    static readonly int[][] rows = [[0, 1, 2], [5, 6, 7], [10, 11, 12]];

    public override Numbers Start { get; } = new([.. cells, .. turns]);

    public static int TurnOf(Numbers state, int pane) => state[Panes + pane];

    public override IEnumerable<int> Moves(Numbers state) => Enumerable.Range(0, Panes + 2 * rows.Length);

    public override bool Can(Numbers state, int move) => true;

    public override Numbers Apply(Numbers state, int move)
    {
        if (move < Panes)
        {
            var (pane, turn) = Counters.Read(move);
            return state.With((Panes + pane, (TurnOf(state, pane) + turn + Sides) % Sides));
        }
        int[] row = rows[(move - Panes) / 2];
        int way = IsToLeft(move) ? row.Length - 1 : 1;
        return state.With([.. row.Select((cell, i) => (state.IndexOf(cell), row[(i + way) % row.Length]))]);
    }

    public static bool IsToLeft(int move) => (move - Panes) % 2 == 0;

    public override bool Solved(Numbers state) => Enumerable.Range(0, Panes).All(pane => state[pane] == pane && TurnOf(state, pane) == 0);

    /// <summary>The solution: first the rows, then every pane that is not upright.</summary>
    public override List<int> SolutionFrom(Numbers from)
    {
        var way = new List<int>();
        for (int row = 0; row < rows.Length; row++)
        {
            int first = Array.IndexOf(rows[row], from[rows[row][0]]);
            if (first > 0) way.Add(Panes + 2 * row + first - 1); // one push to the left if the row is off by one, one to the right if it is off by two
        }
        for (int pane = 0; pane < Panes; pane++) way.AddRange(Enumerable.Repeat(pane, (Sides - TurnOf(from, pane)) % Sides));
        return way;
    }
}
