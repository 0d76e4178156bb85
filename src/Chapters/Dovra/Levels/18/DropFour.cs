/// <summary>Tokens fall into five slots. Four in a row win: horizontally, vertically or diagonally. The steward answers each of the player's moves.</summary>
/// <remarks>
/// The steward gives each field a value. He extends his own rows and blocks threes, but overlooks diagonals.
/// A board holds its 25 fields, column by column from below, then the value of each field, then a number that decides where the steward starts the next round.
/// </remarks>
sealed class DropFour : Rules<Numbers, int>
{
    public const int Side = 5, Free = 0, Player = 1, Steward = 2;
    const int Cells = Side * Side, Chance = 2 * Cells, Chances = 16, Needed = 4, Urgent = 999;

    static readonly (int X, int Y)[] lines = [(1, 0), (0, 1), (1, 1), (1, -1)];

    /// <summary>The result of one tap: the tokens that fall, the four that end the round, and the board afterwards.</summary>
    public sealed record Turn(List<int> Fallen, int[] Four, bool IsOver, Numbers After);

    public override Numbers Start { get; } = Open(chance: 0);

    /// <param name="isFirst">True for the first round. Then the steward's opening token gives no field a value.</param>
    public static Numbers Deal(bool isFirst)
    {
        int[] board = [.. Open(QVTool.Random.Range(0, Chances))];
        if (isFirst) board.AsSpan(Cells, Cells).Clear();
        return new(board);
    }

    public override IEnumerable<int> Moves(Numbers board) =>
        Solved(board) ? [] : Enumerable.Range(0, Side).Where(column => board[column * Side + Side - 1] == Free);

    public override Numbers Apply(Numbers board, int column) => Play(board, column).After;

    public override bool Solved(Numbers board) => Winning(board).Length > 0;

    /// <summary>The fields of the player's row of four, or an empty array.</summary>
    public static int[] Winning(Numbers board)
    {
        var own = Enumerable.Range(0, Cells).Where(cell => board[cell] == Player);
        return own.Select(cell => Four([.. board], cell)).FirstOrDefault(four => four.Length > 0) ?? [];
    }

    public static Turn Play(Numbers before, int column)
    {
        int[] board = [.. before];
        List<int> fallen = [Drop(board, column, Player)];
        int[] four = Four(board, fallen[0]);
        if (four.Length > 0) return new(fallen, four, false, new(board));
        if (!IsFull(board))
        {
            fallen.Add(Drop(board, Answer(board), Steward));
            four = Four(board, fallen[1]);
        }
        bool isOver = four.Length > 0 || IsFull(board);
        return new(fallen, four, isOver, isOver ? Open(before[Chance]) : new(board));
    }

    // The steward starts each round, but never in the last slot.
    static Numbers Open(int chance)
    {
        int[] board = new int[Chance + 1];
        board[Chance] = (chance * 5 + 3) % Chances;
        Drop(board, board[Chance] / 4, Steward);
        return new(board);
    }

    static bool IsFull(int[] board) => !board.AsSpan(0, Cells).Contains(Free);

    static int Drop(int[] board, int column, int who)
    {
        int cell = column * Side;
        while (board[cell] != Free) cell++;
        board[cell] = who;
        board[Cells + cell] = 0;
        foreach (var line in lines[..2])
        {
            var (row, ends) = Along(board, cell, line);
            foreach (int end in ends)
            {
                if (row.Count == Needed - 1) board[Cells + end] = Urgent;
                if (who == Steward) board[Cells + end] += row.Count;
            }
        }
        return cell;
    }

    static int Answer(int[] board)
    {
        int best = -1;
        for (int cell = 0; cell < Cells; cell++)
            if (board[cell] == Free && (best < 0 || board[Cells + cell] >= board[Cells + best])) best = cell;
        return best / Side;
    }

    static int[] Four(int[] board, int cell)
    {
        var rows = lines.Select(line => Along(board, cell, line).Row);
        return rows.FirstOrDefault(row => row.Count >= Needed)?.Take(Needed).ToArray() ?? [];
    }

    // The row of equal tokens through this field, and the free fields at its ends.
    static (List<int> Row, List<int> Ends) Along(int[] board, int cell, (int X, int Y) line)
    {
        List<int> row = [cell], ends = [];
        foreach (int way in (ReadOnlySpan<int>)[-1, 1])
        {
            int right = way * line.X, up = way * line.Y;
            for (int x = cell / Side + right, y = cell % Side + up; x is >= 0 and < Side && y is >= 0 and < Side; x += right, y += up)
            {
                int next = x * Side + y;
                if (board[next] == board[cell]) row.Add(next);
                else
                {
                    if (board[next] == Free) ends.Add(next);
                    break;
                }
            }
        }
        return (row, ends);
    }
}
