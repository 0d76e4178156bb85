/// <summary>Cats jump over mice and mice over cats, two fields on; whoever was jumped over leaves the board. One must be left.</summary>
/// <remarks>A board is the field of each figure, in the order of the rows.</remarks>
/// <param name="rows">Six rows of six: c is a cat, m a mouse.</param>
sealed class CatsAndMice(string rows) : IRules<Numbers, (int Piece, Side Side)>
{
    public const int Columns = 6, Gone = -1;

    readonly string kinds = string.Concat(rows.Where(char.IsLetter));

    public Numbers Start { get; } = new([.. rows.ReplaceLineEndings("").Index().Where(field => field.Item != '.').Select(field => field.Index)]);

    public IEnumerable<(int Piece, Side Side)> Moves(Numbers board) =>
        from piece in Enumerable.Range(0, board.Count)
        where board[piece] != Gone
        from side in Enum.GetValues<Side>()
        where Landing(board, piece, side) != Gone
        select (piece, side);

    public Numbers Apply(Numbers board, (int Piece, Side Side) move) =>
        board.With((Jumped(board, move), Gone), (move.Piece, Landing(board, move.Piece, move.Side)));

    public bool Solved(Numbers board) => board.Count(field => field != Gone) == 1;

    /// <summary>Who stands between, or <see cref="Gone"/>.</summary>
    public int Jumped(Numbers board, (int Piece, Side Side) move) => Beside(board[move.Piece], move.Side, 1) is >= 0 and var field ? board.IndexOf(field) : Gone;

    /// <summary>The field where a figure comes down on that side, or <see cref="Gone"/> if it can't jump there.</summary>
    int Landing(Numbers board, int piece, Side side) =>
        Jumped(board, (piece, side)) is >= 0 and var other && kinds[other] != kinds[piece] && Beside(board[piece], side, 2) is >= 0 and var field && board.IndexOf(field) < 0 ? field : Gone;

    static int Beside(int field, Side side, int far)
    {
        int x = field % Columns + side.Way.X * far, y = field / Columns + side.Way.Y * far;
        return x is >= 0 and < Columns && y is >= 0 and < Columns ? x + y * Columns : Gone;
    }

    /// <summary>Any way will do, and the first that is found needs few boards.</summary>
    public List<(int Piece, Side Side)>? Way(Numbers from)
    {
        HashSet<Numbers> seen = [];
        List<(int Piece, Side Side)> way = [];
        return Leads(from) ? way : null;

        bool Leads(Numbers board)
        {
            if (Solved(board)) return true;
            if (!seen.Add(board)) return false;
            foreach (var move in Moves(board))
            {
                way.Add(move);
                if (Leads(Apply(board, move))) return true;
                way.RemoveAt(way.Count - 1);
            }
            return false;
        }
    }
}
