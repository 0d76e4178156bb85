/// <summary>Four bolts with three rows of brushes between them. A brush that turns also turns all brushes after it in its row.
/// A bolt only slides if no bristles reach into it.</summary>
/// <remarks>A state holds a 1 for each brush whose bristles point up, then a 1 for each open bolt. Moves are numbered in the same order.</remarks>
sealed class BristleBolts(int[] bristles) : Rules<Numbers, int>
{
    public const int PerRow = 4, Bolts = 4;

    int Brushes => bristles.Length;

    public override Numbers Start { get; } = new([.. bristles, .. new int[Bolts]]);

    public override IEnumerable<int> Moves(Numbers state) =>
        Enumerable.Range(0, Brushes + Bolts).Where(move => move < Brushes || !IsOpen(state, move - Brushes) && !InTheWay(state, move - Brushes).Any());

    public override Numbers Apply(Numbers state, int move) =>
        move >= Brushes ? state.With((move, 1)) : state.With([.. TurnedBy(move).Select(brush => (brush, 1 - state[brush]))]);

    public override bool Solved(Numbers state) => state.Skip(Brushes).All(bolt => bolt == 1);

    /// <summary>Opens bolt after bolt: turns away the brushes in the row below, then those in the row above. Open bolts stay open.</summary>
    public override List<int> SolutionFrom(Numbers from)
    {
        List<int> way = [];
        for (int bolt = 0; bolt < Bolts; bolt++)
        {
            if (IsOpen(from, bolt)) continue;
            Comb(row: bolt, 0);
            Comb(row: bolt - 1, 1);
            Go(Brushes + bolt);
        }
        return way;

        void Comb(int row, int up)
        {
            for (int brush = Math.Max(0, row * PerRow); brush < Math.Min(Brushes, (row + 1) * PerRow); brush++)
                if (from[brush] != up) Go(brush);
        }

        void Go(int move)
        {
            way.Add(move);
            from = Apply(from, move);
        }
    }

    public static IEnumerable<int> TurnedBy(int brush) => Enumerable.Range(brush, PerRow - brush % PerRow);

    public bool IsOpen(Numbers state, int bolt) => state[Brushes + bolt] == 1;

    /// <summary>The brushes that reach into a bolt: those in the row below that point up, and those in the row above that point down.</summary>
    public IEnumerable<int> InTheWay(Numbers state, int bolt) =>
        Enumerable.Range(0, Brushes).Where(brush => brush / PerRow == bolt && state[brush] == 1 || brush / PerRow == bolt - 1 && state[brush] == 0);
}
