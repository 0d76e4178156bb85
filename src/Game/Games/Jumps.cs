namespace Latchlight;

/// <summary>A piece jumps over a neighbour and lands behind it, and the neighbour leaves the board. One piece must remain.</summary>
/// <remarks>The state holds the field of each piece. Pieces and fields are numbered row by row.</remarks>
/// <param name="rows">A letter is a piece, '.' a free field, '#' a hole in the board.
/// If there are different letters, a piece jumps only over pieces with another letter.</param>
public sealed class Jumps(string rows) : Rules<Numbers, (int Piece, Side Side)>
{
    public const int Gone = -1;

    readonly string fields = rows.ReplaceLineEndings("");
    readonly string kinds = string.Concat(rows.Where(char.IsLetter));

    public int Columns { get; } = rows.ReplaceLineEndings("\n").IndexOf('\n');
    public int Rows => fields.Length / Columns;

    public override Numbers Start { get; } =
        new([.. rows.ReplaceLineEndings("").Index().Where(field => char.IsLetter(field.Item)).Select(field => field.Index)]);

    public override IEnumerable<(int Piece, Side Side)> Moves(Numbers board) =>
        from piece in Enumerable.Range(0, board.Count)
        where board[piece] != Gone
        from side in Enum.GetValues<Side>()
        where Landing(board, piece, side) != Gone
        select (piece, side);

    public override Numbers Apply(Numbers board, (int Piece, Side Side) move) =>
        board.With((Jumped(board, move), Gone), (move.Piece, Landing(board, move.Piece, move.Side)));

    public override bool Solved(Numbers board) => board.Count(field => field != Gone) == 1;

    /// <summary>The piece that this move jumps over, or <see cref="Gone"/>.</summary>
    public int Jumped(Numbers board, (int Piece, Side Side) move) =>
        Beside(board[move.Piece], move.Side, 1) is >= 0 and var field ? board.IndexOf(field) : Gone;

    /// <summary>The field where a piece would land on that side, or <see cref="Gone"/> if it can't jump there.</summary>
    int Landing(Numbers board, int piece, Side side)
    {
        int other = Jumped(board, (piece, side)), field = Beside(board[piece], side, 2);
        if (other < 0 || field < 0 || !MayJump(piece, other)) return Gone;
        return fields[field] != '#' && board.IndexOf(field) < 0 ? field : Gone;
    }

    bool MayJump(int piece, int other) => kinds[other] != kinds[piece] || kinds.All(kind => kind == kinds[0]);

    int Beside(int field, Side side, int far)
    {
        int x = field % Columns + side.Offset.X * far, y = field / Columns + side.Offset.Y * far;
        return x >= 0 && x < Columns && y >= 0 && y < Rows ? x + y * Columns : Gone;
    }

    /// <summary>Any solution will do, and the first one is found after a few boards.</summary>
    public override List<(int Piece, Side Side)>? SolutionFrom(Numbers from)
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
