/// <summary>Vans on four by three fields, a turnstile where four fields meet. Each has two arms at a right angle; a van that drives over an arm's line pushes it along.</summary>
/// <remarks>A state has the field of each van, then for each turnstile how many quarters it is turned to the right. At 0 its arms point up and to the left.</remarks>
sealed class TurnstileYard(int[] vans, int[] turns) : IRules<Numbers, (int Van, Side Side)>
{
    public const int Columns = 4, Rows = 3;

    /// <summary>The field behind the right end of the middle row. No turnstile stands there.</summary>
    public const int Garage = Columns * Rows;
    const int BeforeGarage = 2 * Columns - 1;

    /// <summary>What a van meets that drives to a side.</summary>
    /// <param name="To">The field there, or -1 at the edge of the yard.</param>
    /// <param name="Turnstile">The one that it pushes, or -1.</param>
    /// <param name="Turn">1 pushes that to the right, -1 to the left.</param>
    /// <param name="InTheWay">Vans that stand where it goes, or where the other arm swings.</param>
    /// <param name="HitsArm">The turned arms would meet those of another turnstile.</param>
    public readonly record struct Push(int To, int Turnstile, int Turn, int[] InTheWay, bool HitsArm)
    {
        public bool CanBe => To >= 0 && InTheWay.Length == 0 && !HitsArm;
    }

    public Numbers Start { get; } = new([.. vans, .. turns]);

    public IEnumerable<(int Van, Side Side)> Moves(Numbers state) =>
        from van in Enumerable.Range(0, vans.Length)
        from side in Enum.GetValues<Side>()
        where Try(state, van, side).CanBe
        select (van, side);

    public Numbers Apply(Numbers state, (int Van, Side Side) move)
    {
        var push = Try(state, move.Van, move.Side);
        state = state.With((move.Van, push.To));
        return push.Turnstile < 0 ? state : state.With((vans.Length + push.Turnstile, (TurnOf(state, push.Turnstile) + push.Turn + 4) % 4));
    }

    public bool Solved(Numbers state) => state[0] == Garage;

    /// <summary>All vans but the first are alike.</summary>
    public Numbers Alike(Numbers state) => new([state[0], .. state.Take(vans.Length).Skip(1).Order(), .. state.Skip(vans.Length)]);

    public int TurnOf(Numbers state, int turnstile) => state[vans.Length + turnstile];

    public Push Try(Numbers state, int van, Side side)
    {
        int from = state[van], to = Next(from, side);
        if (to < 0) return new(-1, -1, 0, [], HitsArm: false);
        for (int turnstile = 0; turnstile < turns.Length; turnstile++)
            foreach (int arm in Arms(TurnOf(state, turnstile)))
            {
                var (left, right) = Beside(turnstile, arm);
                if ((from, to) != (left, right) && (from, to) != (right, left)) continue;
                int turn = from == left ? 1 : -1, turned = TurnOf(state, turnstile) + turn;
                int other = Arms(TurnOf(state, turnstile)).Single(another => another != arm);
                int swept = turn > 0 ? Beside(turnstile, other).Right : Beside(turnstile, other).Left;
                bool hits = Arms(turned).Any(newArm => Enumerable.Range(0, turns.Length).Any(neighbour => neighbour != turnstile
                    && Arms(TurnOf(state, neighbour)).Any(itsArm => Line(neighbour, itsArm) == Line(turnstile, newArm))));
                return new(to, turnstile, turn, VansOn(to, swept), hits);
            }
        return new(to, -1, 0, VansOn(to), HitsArm: false);

        int[] VansOn(params int[] fields) => [.. Enumerable.Range(0, vans.Length).Where(other => other != van && fields.Contains(state[other]))];
    }

    /// <summary>The sides to which both arms point, as numbers of <see cref="Side"/>.</summary>
    static int[] Arms(int turn) => [(turn + 4) % 4, (turn + 3) % 4];

    /// <summary>The fields on both sides of an arm, seen from its turnstile.</summary>
    static (int Left, int Right) Beside(int turnstile, int arm)
    {
        int first = turnstile / (Columns - 1) * Columns + turnstile % (Columns - 1);
        int[] fields = [first + 1, first + 1 + Columns, first + Columns, first]; // clockwise, from the upper right
        return (fields[(arm + 3) % 4], fields[arm]);
    }

    static (int, int) Line(int turnstile, int arm)
    {
        var (left, right) = Beside(turnstile, arm);
        return (Math.Min(left, right), Math.Max(left, right));
    }

    static int Next(int field, Side side)
    {
        if (field == Garage) return side == Side.Left ? BeforeGarage : -1;
        if (field == BeforeGarage && side == Side.Right) return Garage;
        var (right, down) = side.Way;
        int x = field % Columns + right, y = field / Columns + down;
        return x is >= 0 and < Columns && y is >= 0 and < Rows ? x + y * Columns : -1;
    }
}
