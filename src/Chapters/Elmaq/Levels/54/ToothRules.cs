enum Outcome { Open, Won, Lost }

/// <summary>The state of the board.</summary>
/// <param name="Fields">25 fields from the lower left, row by row: nobody's, white or brown.</param>
/// <param name="Order">The fields of the brown teeth, in the order in which the brown side considers them.
/// A number below 0 is a free place in this order, and the lowest is filled first.</param>
sealed record ToothBoard(Numbers Fields, Numbers Order, Outcome Outcome = Outcome.Open)
{
    public const int Nobody = -1, White = 0, Brown = 1;

    public int this[int field] => Fields[field];

    public int Count(int side) => Fields.Count(owner => owner == side);
}

/// <summary>The player's white teeth move first. The brown side answers with the move that turns most teeth at once, and never looks further ahead.</summary>
sealed class ToothRules : Rules<ToothBoard, (int From, int To)>
{
    const int Size = 5, Steps = 4;      // the first four ways lead to the next field, where a new tooth grows

    static readonly (int X, int Y)[] ways = [(0, 1), (0, -1), (-1, 0), (1, 0), (1, 1), (1, -1), (-1, 1), (-1, -1), (0, 2), (0, -2), (-2, 0), (2, 0)];
    static readonly int[] whiteStart = [0, 1, 2], brownStart = [24, 23, 22];
    static readonly int[][] reach = [.. Enumerable.Range(0, Size * Size).Select(field => From(field, ways))];
    static readonly int[][] beside = [.. Enumerable.Range(0, Size * Size).Select(field => From(field, ways[..Steps]))];

    static int[] From(int field, (int X, int Y)[] ways)
    {
        var places = ways.Select(way => (X: field % Size + way.X, Y: field / Size + way.Y));
        return [.. places.Where(to => to is { X: >= 0 and < Size, Y: >= 0 and < Size }).Select(to => to.X + to.Y * Size)];
    }

    public override ToothBoard Start { get; } = new(new([.. Enumerable.Range(0, Size * Size).Select(FirstOwner)]), new([.. brownStart]));

    static int FirstOwner(int field) =>
        whiteStart.Contains(field) ? ToothBoard.White : brownStart.Contains(field) ? ToothBoard.Brown : ToothBoard.Nobody;

    public override IEnumerable<(int From, int To)> Moves(ToothBoard board) => board.Outcome == Outcome.Open ? MovesOf(board, ToothBoard.White) : [];

    public override bool Solved(ToothBoard board) => board.Outcome == Outcome.Won;

    public override ToothBoard Apply(ToothBoard board, (int From, int To) move)
    {
        var (landed, reply) = Turn(board, move);
        return reply is { } answer ? Judge(Land(landed, ToothBoard.Brown, answer)) : landed;
    }

    /// <summary>The board once the white tooth has landed, and the brown side's answer, if the game goes on.</summary>
    public (ToothBoard Landed, (int From, int To)? Reply) Turn(ToothBoard board, (int From, int To) move)
    {
        var landed = Land(board, ToothBoard.White, move);
        var reply = Reply(landed);
        if (reply == null) return (landed with { Outcome = IsFull(landed) ? Majority(landed) : Outcome.Won }, null);
        if (Grows(move.From, move.To)) landed = Judge(landed);
        return (landed, landed.Outcome == Outcome.Open ? reply : null);
    }

    /// <summary>True if the tooth goes to the next field, where a new one grows. For all other moves the tooth itself jumps.</summary>
    public static bool Grows(int from, int to) => beside[from].Contains(to);

    static IEnumerable<(int From, int To)> MovesOf(ToothBoard board, int side) =>
        from field in Enumerable.Range(0, Size * Size)
        where board[field] == side
        from to in reach[field]
        where board[to] == ToothBoard.Nobody
        select (field, to);

    static ToothBoard Judge(ToothBoard board) => IsFull(board) || !MovesOf(board, ToothBoard.White).Any() ? board with { Outcome = Majority(board) } : board;

    static bool IsFull(ToothBoard board) => board.Count(ToothBoard.Nobody) == 0;

    static Outcome Majority(ToothBoard board) => board.Count(ToothBoard.White) >= board.Count(ToothBoard.Brown) ? Outcome.Won : Outcome.Lost;

    /// <summary>The brown side's move. Of equal moves it takes the first one in its order. If none turns a tooth, it takes the last one.</summary>
    static (int From, int To)? Reply(ToothBoard board)
    {
        var all = board.Order.Where(field => field >= 0).SelectMany(MovesFrom).ToArray();
        if (all.Length == 0) return null;
        var best = all.MaxBy(Turned);
        return Turned(best) > 0 ? best : all[^1];

        IEnumerable<(int From, int To)> MovesFrom(int field) => reach[field].Where(to => board[to] == ToothBoard.Nobody).Select(to => (field, to));
        int Turned((int From, int To) move) => beside[move.To].Count(field => board[field] == ToothBoard.White);
    }

    static ToothBoard Land(ToothBoard board, int side, (int From, int To) move)
    {
        int[] fields = [.. board.Fields];
        var order = board.Order.ToList();
        if (!beside[move.From].Contains(move.To)) Give(move.From, ToothBoard.Nobody);
        Give(move.To, side);
        foreach (int field in beside[move.To])
            if (fields[field] == 1 - side) Give(field, side);
        return new(new(fields), new([.. order]));

        void Give(int field, int owner)
        {
            if (fields[field] == ToothBoard.Brown) order[order.IndexOf(field)] = -1 - order.Count(place => place < 0);
            fields[field] = owner;
            if (owner != ToothBoard.Brown) return;
            if (order.Min() is < 0 and var free) order[order.IndexOf(free)] = field;
            else order.Add(field);
        }
    }
}
