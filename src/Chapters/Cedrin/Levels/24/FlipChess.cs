/// <summary>Flames against drops on six by six fields.
/// A piece copies itself to a neighbouring field or jumps two fields, and all pieces next to it change to its side. The side with more pieces wins.
/// A full board with equal numbers is lost.</summary>
/// <remarks>The state holds the side on each field, row by row from the lower left, then the random number that chooses between equally good answers.
/// A lost board starts again at once.</remarks>
sealed class FlipChess : Rules<Numbers, (int From, int To)>
{
    public const int Side = 6, Fields = Side * Side;
    public const int Free = 0, Flame = 1, Drop = 2;

    const int Chance = Fields, Chances = 1024;
    const int Tries = 24, LongestGame = 80;

    static readonly int[][] beside = Within(1), reach = Within(2);

    /// <summary>One move of a piece, with the fields that it turned.</summary>
    public sealed record Step(int Who, int From, int To, int[] Turned);

    /// <summary>The result of a move of the player: his own step, the answer, and the winner, if there is one.</summary>
    public sealed record Turn(List<Step> Steps, int Winner, Numbers After);

    public override Numbers Start { get; } = new([Flame, .. new int[Fields - 2], Drop, 0]);

    /// <summary>The start, with a random number for the other side's answers.</summary>
    public Numbers Deal() => Start.With((Chance, QVTool.Random.Range(0, Chances)));

    public static bool IsNext(int one, int other) => beside[one].Contains(other);

    public static int WinnerOf(IReadOnlyList<int> board)
    {
        int flames = 0, drops = 0;
        for (int field = 0; field < Fields; field++)
            if (board[field] == Flame) flames++;
            else if (board[field] == Drop) drops++;
        return drops == 0 ? Flame : flames == 0 ? Drop : flames + drops < Fields ? Free : flames > drops ? Flame : Drop;
    }

    public override bool Solved(Numbers board) => WinnerOf(board) == Flame;
    public override IEnumerable<Numbers> Goals => [new([.. Enumerable.Repeat(Flame, Fields), 0])];

    public override IEnumerable<(int From, int To)> Moves(Numbers board) =>
        from piece in Enumerable.Range(0, Fields)
        where board[piece] == Flame && !Solved(board)
        from field in reach[piece]
        where board[field] == Free
        select (piece, field);

    public override Numbers Apply(Numbers board, (int From, int To) move) => Play(board, move).After;

    public Turn Play(Numbers before, (int From, int To) move)
    {
        int[] board = [.. before];
        List<Step> steps = [Go(board, move.From, move.To)];
        if (WinnerOf(board) == Free && Answer(board) is { } answer) steps.Add(Go(board, answer.From, answer.To));
        int winner = WinnerOf(board);
        return new(steps, winner, winner == Drop ? Start.With((Chance, board[Chance])) : new(board));
    }

    static Step Go(int[] board, int from, int to)
    {
        int who = board[from];
        if (!IsNext(from, to)) board[from] = Free;
        board[to] = who;
        int[] turned = [.. beside[to].Where(field => board[field] == Flame + Drop - who)];
        foreach (int field in turned) board[field] = who;
        return new(who, from, to, turned);
    }

    /// <summary>The other side's best move. It turns as many pieces as possible, and copies rather than jumps. Null if the other side can't move.</summary>
    static (int From, int To)? Answer(int[] board)
    {
        int best = 0;
        List<(int From, List<int> To)> choices = [];
        for (int piece = 0; piece < Fields; piece++)
        {
            if (board[piece] != Drop) continue;
            int most = 0;
            List<int> fields = [];
            foreach (int field in reach[piece])
            {
                if (board[field] != Free) continue;
                int gain = IsNext(piece, field) ? 1 : 0;
                foreach (int other in beside[field]) if (board[other] == Flame) gain += 2;
                if (gain > most) fields.Clear();
                if (gain > most || gain == most && (gain > 0 || fields.Count == 0)) fields.Add(field);
                most = Math.Max(most, gain);
            }
            if (fields.Count == 0 || most < best) continue;
            if (most > best) choices.Clear();
            best = most;
            choices.Add((piece, fields));
        }
        if (choices.Count == 0) return null;
        var (from, to) = choices[Roll(board, choices.Count)];
        return (from, to[Roll(board, to.Count)]);
    }

    /// <summary>A random number below <paramref name="count"/>.</summary>
    static int Roll(int[] board, int count)
    {
        board[Chance] = (board[Chance] * 13 + 7) % Chances;
        return board[Chance] * count / Chances;
    }

    /// <summary>Plays a whole game, looking one answer ahead. A search through all boards would never end.</summary>
    public override List<(int From, int To)>? SolutionFrom(Numbers from)
    {
        for (int mood = 0; mood < Tries; mood++)
        {
            var chance = new Random(mood);
            var board = from;
            List<(int, int)> way = [];
            while (way.Count < LongestGame && !Solved(board))
            {
                var moves = Moves(board).ToList();
                if (moves.Count == 0) break;
                var move = moves.MaxBy(move => Worth(Play(board, move)) + chance.NextDouble() * mood);
                way.Add(move);
                var turn = Play(board, move);
                if (turn.Winner == Drop) break;
                board = turn.After;
            }
            if (Solved(board)) return way;
        }
        return null;
    }

    static int Worth(Turn turn) => turn.Winner switch
    {
        Flame => Fields * 2,
        Drop => -Fields * 2,
        _ => turn.After.Take(Fields).Sum(side => side == Flame ? 1 : side == Drop ? -1 : 0),
    };

    static int[][] Within(int steps) =>
        [.. Enumerable.Range(0, Fields).Select(one => Enumerable.Range(0, Fields)
            .Where(other => other != one && Math.Max(Math.Abs(one % Side - other % Side), Math.Abs(one / Side - other / Side)) <= steps).ToArray())];
}
