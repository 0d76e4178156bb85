/// <summary>Vans on four by three fields, with a turnstile wherever four fields meet.</summary>
sealed class TurnstileYard(int[] vans, int[] turns) : Turnstiles(Columns, Rows, vans, [(0, 0), (1, 0), (2, 0), (0, 1), (1, 1), (2, 1)], turns, closed: [])
{
    public const int Columns = 4, Rows = 3;

    /// <summary>The field beyond the right end of the middle row. It touches no turnstile.</summary>
    public const int Garage = Columns * Rows;
    const int BeforeGarage = 2 * Columns - 1;

    public override bool Solved(Numbers state) => state[0] == Garage;

    /// <summary>All vans except the first are interchangeable.</summary>
    public override Numbers Alike(Numbers state) => new([state[0], .. state.Take(Figures).Skip(1).Order(), .. state.Skip(Figures)]);

    protected override int Next(int field, Side side)
    {
        if (field == Garage) return side == Side.Left ? BeforeGarage : -1;
        return field == BeforeGarage && side == Side.Right ? Garage : base.Next(field, side);
    }
}
