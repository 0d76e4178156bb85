/// <summary>Four beetles and four crickets change sides along the lines. They take turns, one step at a time, and never step onto another piece.
/// The first side across wins. A side that leaves the other no step wins too.</summary>
/// <remarks>A board holds the field of each beetle, then of each cricket, then the round.
/// In two rounds the crickets hurry, and beat a player who only hurries too.
/// In the third round each looks for a free way home, and the player can easily overtake them.</remarks>
sealed class FlyingCheckers : Rules<Numbers, (int Beetle, int To)>
{
    public const int Team = 4;
    const int Round = 2 * Team, Rounds = 3, Stuck = -1;

    static readonly int[][] lines =
    [
        [4, 11], [4, 11], [4, 11], [4, 11], [0, 1, 2, 3, 5, 7], [4, 6, 8, 9], [5, 13, 10], [4, 12, 15], [5, 11, 17], [5, 12, 14], [6, 13, 14, 18, 19, 20, 21],
        [0, 1, 2, 3, 8, 15], [7, 9], [6, 10, 16], [9, 10, 17], [7, 11, 16], [13, 15], [8, 14, 18, 19, 20, 21], [10, 17], [10, 17], [10, 17], [10, 17],
    ];

    /// <summary>How far each field is from the crickets' goal, in their own opinion.</summary>
    static readonly int[] far = [1, 1, 1, 1, 2, 5, 10, 4, 7, 9, 15, 3, 8, 14, 13, 6, 11, 12, 16, 16, 16, 16];

    /// <summary>The result of a beetle's step. A cricket answers, unless none can move.</summary>
    public sealed record Turn((int Cricket, int To)? Answer, bool IsLost, Numbers After);

    public override Numbers Start { get; } = Open(1);

    /// <summary>The pieces go back, and the next round begins.</summary>
    public static Numbers Again(Numbers board) => Open(board[Round] + 1);

    /// <summary>Nobody has moved yet, and the crickets will hurry.</summary>
    public static bool BeginsInHaste(Numbers board) => board[Round] % Rounds != 0 && board.Equals(Open(board[Round]));

    static Numbers Open(int round) => new(0, 1, 2, 3, 18, 19, 20, 21, round);

    static bool IsAcross(int field) => field >= lines.Length - Team;

    static bool IsHome(int field) => field < Team;

    public override bool Solved(Numbers board) => board[Round] == Stuck || board.Take(Team).All(IsAcross);

    public override IEnumerable<(int Beetle, int To)> Moves(Numbers board) => Solved(board) ? [] :
        from beetle in Enumerable.Range(0, Team)
        where !IsAcross(board[beetle])
        from to in Free(board, board[beetle])
        select (beetle, to);

    static IEnumerable<int> Free(Numbers board, int field) => lines[field].Where(to => !board.Take(Round).Contains(to));

    public override Numbers Apply(Numbers board, (int Beetle, int To) move) => Play(board, move).After;

    public Turn Play(Numbers before, (int Beetle, int To) move)
    {
        var board = before.With((move.Beetle, move.To));
        if (Solved(board)) return new(null, false, board);
        if ((board[Round] % Rounds == 0 ? SeekWay(board) : Hurry(board)) is not { } answer) return new(null, false, board.With((Round, Stuck)));
        board = board.With(answer);
        bool isLost = board.Skip(Team).Take(Team).All(IsHome) || !Moves(board).Any();
        return new(answer, isLost, isLost ? Again(board) : board);
    }

    static IEnumerable<int> Crickets(Numbers board) => Enumerable.Range(Team, Team).Where(cricket => !IsHome(board[cricket]));

    /// <summary>The step that takes a cricket farthest.</summary>
    static (int, int)? Hurry(Numbers board)
    {
        var steps = Crickets(board).Reverse().SelectMany(cricket => Free(board, board[cricket]).Select(to => (cricket, to))).ToList();
        return steps.Count == 0 ? null : steps.MaxBy(step => far[board[step.cricket]] - far[step.to]);
    }

    /// <summary>Crickets that are still in their corner go first. Then comes the one that finds its way home soonest.</summary>
    static (int, int)? SeekWay(Numbers board)
    {
        var movable = Crickets(board).Where(cricket => Free(board, board[cricket]).Any());
        var ways = movable.Select(cricket => (cricket, way: WayHome(board, board[cricket]))).ToList();
        if (ways.Count == 0) return null;
        var (next, way) = ways.MinBy(one => IsAcross(board[one.cricket]) ? 0 : one.way.Looked);
        return (next, way.First);
    }

    /// <summary>The first step of a free way home, and how many fields the cricket searched for it. If there is no such way, it is a step aside.</summary>
    static (int First, int Looked) WayHome(Numbers board, int from)
    {
        var fields = new Queue<(int Field, int? First)>([(from, null)]);
        HashSet<int> seen = [from];
        int looked = 0;
        while (fields.TryDequeue(out var at))
        {
            looked++;
            foreach (int to in Free(board, at.Field).Where(seen.Add))
            {
                if (IsHome(to)) return (at.First ?? to, looked);
                fields.Enqueue((to, at.First ?? to));
            }
        }
        return (Free(board, from).First(), looked);
    }
}
