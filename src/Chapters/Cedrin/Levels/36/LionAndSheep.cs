/// <summary>A lion on a field of hexagons wants to hug the sheep, but they run away. On every second move he can go two fields.
/// There are three rounds, with one, two and three sheep, and the player can't lose.</summary>
/// <remarks>The state holds the field of each figure with the lion first, then 1 if he can go two fields, the round,
/// and the random number that decides how far the sheep run.</remarks>
sealed class LionAndSheep : Rules<Numbers, int>
{
    public const int Rounds = 3, Nowhere = -1;
    public const int Far = 4, Round = 5;
    const int Chance = 6, Chances = 1024;

    const int Side = 6;
    const string Field = """
        #..###
        ....##
        ......
        ......
        ##....
        ###..#
        """;

    /// <summary>The places of the fields, in field widths.</summary>
    public static readonly (float X, float Y)[] Places = [.. Field.ReplaceLineEndings("").Index()
        .Where(cell => cell.Item == '.')
        .Select(cell => PlaceOf(cell.Index / Side, cell.Index % Side))];

    static readonly int lion = At(0, 1);
    static readonly int[] sheep = [At(2, 2), At(2, 4), At(4, 3)];

    // The percentage of sheep that stay, and of sheep that take only one step. For each round: next to the lion, and farther away.
    static readonly (int Stay, int Short)[][] habits = [[(14, 14), (29, 43)], [(14, 14), (29, 43)], [(6, 6), (20, 60)]];

    /// <summary>The fields that a figure walks along, and all fields that a sheep could have run to.</summary>
    public sealed record Walk(int Figure, int[] Way, int[] Free);

    /// <summary>The result of one tap: who walks where, and which sheep the lion has caught.</summary>
    public sealed record Turn(List<Walk> Walks, int Caught, Numbers After);

    public override Numbers Start { get; } = Open(0, 0);

    /// <summary>The board at the start of a round, with a random number for the sheep.</summary>
    public static Numbers Deal(int round) => Open(round, QVTool.Random.Range(0, Chances));

    static Numbers Open(int round, int chance) => new(lion, sheep[0], round > 0 ? sheep[1] : Nowhere, round > 1 ? sheep[2] : Nowhere, 0, round, chance);

    public static int SheepLeft(Numbers board) => board.Skip(1).Take(Rounds).Count(place => place != Nowhere);

    public override bool Solved(Numbers board) => board[Round] == Rounds;

    public override IEnumerable<int> Moves(Numbers board) =>
        Solved(board) ? [] : Enumerable.Range(0, Places.Length).Where(to => IsWithin(board[0], to, 1 + board[Far]));

    public override Numbers Apply(Numbers board, int to) => Play(board, to).After;

    public Turn Play(Numbers before, int to)
    {
        int[] board = [.. before];
        List<Walk> walks = [new(0, WayTo(board[0], to), [])];
        int caught = Array.IndexOf(board, to, 1, Rounds);
        (board[0], board[Far]) = (to, 1 - board[Far]);
        if (caught > 0)
        {
            var left = Without(new(board), caught);
            if (left[Round] > before[Round]) return new(walks, caught, left);
            board[caught] = Nowhere;
        }

        for (int one = 1; one <= Rounds; one++)
            if (board[one] != Nowhere && Flee(board, one) is { } walk) walks.Add(walk);
        return new(walks, caught, new(board));
    }

    /// <summary>The board after a sheep has climbed onto the lion's back. After the last sheep, the next round begins.</summary>
    public static Numbers Without(Numbers board, int one)
    {
        var left = board.With((one, Nowhere));
        int next = board[Round] + 1;
        return SheepLeft(left) > 0 ? left : next < Rounds ? Open(next, board[Chance]) : left.With((Round, next));
    }

    static Walk? Flee(int[] board, int one)
    {
        board[Chance] = (board[Chance] * 13 + 7) % Chances;
        var (stay, near) = habits[board[Round]][IsWithin(board[one], board[0], 1) ? 0 : 1];
        int mood = board[Chance] * 100 / Chances;
        if (mood < stay) return null;
        int steps = mood < stay + near ? 1 : 2;
        int[] free = [.. Enumerable.Range(0, Places.Length).Where(to => IsWithin(board[one], to, steps) && Array.IndexOf(board, to, 0, Rounds + 1) < 0)];
        if (free.Length == 0) return null;
        int goal = free.MaxBy(to => MathF.Round(Distance(to, board[0]), 2));
        var walk = new Walk(one, WayTo(board[one], goal), free);
        board[one] = goal;
        return walk;
    }

    static int[] WayTo(int from, int to)
    {
        if (IsWithin(from, to, 1)) return [to];
        var between = Enumerable.Range(0, Places.Length).Where(field => IsWithin(from, field, 1) && IsWithin(field, to, 1));
        return [.. between.Take(1), to];
    }

    static bool IsWithin(int from, int to, int steps) => from != to && Distance(from, to) < steps + .1f;

    static float Distance(int one, int other) => MathF.Sqrt(MathF.Pow(Places[one].X - Places[other].X, 2) + MathF.Pow(Places[one].Y - Places[other].Y, 2));

    static (float X, float Y) PlaceOf(int row, int column) => (column + row % 2 * .5f, row * .866f);

    static int At(int row, int column) => Array.IndexOf(Places, PlaceOf(row, column));

    /// <summary>Catches one sheep after the other, because a search for all at once would take long.</summary>
    public override List<int>? SolutionFrom(Numbers from)
    {
        List<int> way = [];
        while (!Solved(from))
        {
            if (Search.SolutionFrom(new Chase(this, from), from) is not { } chase) return null;
            way.AddRange(chase);
            from = chase.Aggregate(from, Apply);
        }
        return way;
    }

    /// <summary>The game until the next sheep is caught.</summary>
    sealed class Chase(LionAndSheep rules, Numbers start) : Rules<Numbers, int>
    {
        public override Numbers Start => start;
        public override IEnumerable<int> Moves(Numbers board) => Solved(board) ? [] : rules.Moves(board);
        public override Numbers Apply(Numbers board, int to) => rules.Apply(board, to);
        public override bool Solved(Numbers board) => board[Round] > start[Round] || SheepLeft(board) < SheepLeft(start);
    }
}
