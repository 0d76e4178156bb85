/// <summary>Four bolts, three rows of brushes between them. A brush that turns takes all after it in its row along; a bolt slides only where no bristles reach into it.</summary>
/// <remarks>A state has a 1 for each brush whose bristles point up, then for each bolt that is open. Moves count in the same order.</remarks>
sealed class BristleBolts(int[] bristles) : IRules<Numbers, int>
{
    public const int PerRow = 4, Bolts = 4;

    int Brushes => bristles.Length;

    public Numbers Start { get; } = new([.. bristles, .. new int[Bolts]]);

    public IEnumerable<int> Moves(Numbers state) =>
        Enumerable.Range(0, Brushes + Bolts).Where(move => move < Brushes || !IsOpen(state, move - Brushes) && !InTheWay(state, move - Brushes).Any());

    public Numbers Apply(Numbers state, int move) =>
        move >= Brushes ? state.With((move, 1)) : state.With([.. TurnedBy(move).Select(brush => (brush, 1 - state[brush]))]);

    public bool Solved(Numbers state) => state.Skip(Brushes).All(bolt => bolt == 1);

    /// <summary>Bolt after bolt: the brushes of the row below it are turned away, then those above it. What is open stays open.</summary>
    public List<int> Way(Numbers from)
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

    /// <summary>The brushes that reach into a bolt: from the row below it those that point up, from the row above it the others.</summary>
    public IEnumerable<int> InTheWay(Numbers state, int bolt) =>
        Enumerable.Range(0, Brushes).Where(brush => brush / PerRow == bolt && state[brush] == 1 || brush / PerRow == bolt - 1 && state[brush] == 0);
}
