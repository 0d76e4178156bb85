namespace Latchlight;

/// <summary>A board of cells, written the way it looks. Each piece is a letter, repeated on all cells it covers; '.' is free, '#' a wall.</summary>
/// <remarks>
/// Pieces are numbered in the order of their letters, upper case first.
/// The state holds one cell for each piece: the first one it covers, row by row from the top left.
/// If the board has fences, there is a character between any two cells: a space lets pieces through, anything else is a fence.
/// </remarks>
public abstract class Cells<TMove> : Rules<Numbers, TMove>
{
    const char Any = '*', Trap = '!';

    readonly string start, cells, goal;
    readonly int[,] next; // for each cell and side, the neighbouring cell, or -1 if nothing can pass
    readonly (int X, int Y)[][] shapes;
    readonly int[] kinds; // the same number for pieces of the same shape, unless the goal names them

    /// <param name="goal">The solved board: a letter where that piece must lie, '*' where any piece must lie, '.' elsewhere.
    /// Empty cells at the bottom and on the right can be left out. Games with another goal override <see cref="Solved"/>.</param>
    protected Cells(string start, string goal)
    {
        var (lines, step) = Lines(start);
        (Columns, Rows) = ((lines.Max(line => line.Length) + step - 1) / step, (lines.Length + step - 1) / step);
        this.start = start;
        cells = Read(start);
        this.goal = goal == "" ? "" : Read(goal);
        Letters = string.Concat(cells.Where(char.IsLetter).Distinct().Order());
        Start = new([.. Letters.Select(letter => cells.IndexOf(letter))]);
        shapes = [.. Letters.Select(letter => Enumerable.Range(0, cells.Length).Where(cell => cells[cell] == letter)
            .Select(cell => (cell % Columns - cells.IndexOf(letter) % Columns, cell / Columns - cells.IndexOf(letter) / Columns)).ToArray())];

        string[] names = [.. Letters.Select((letter, i) => this.goal.Contains(letter) ? $"{letter}" : char.IsLower(letter) + string.Join(' ', shapes[i]))];
        kinds = [.. names.Select(name => Array.IndexOf(names, name))];

        next = new int[cells.Length, 4];
        foreach (var side in Enum.GetValues<Side>())
            for (int cell = 0; cell < cells.Length; cell++)
            {
                var (right, down) = side.Offset;
                int x = cell % Columns, y = cell / Columns, to = cell + right + down * Columns;
                bool isOnBoard = x + right >= 0 && x + right < Columns && y + down >= 0 && y + down < Rows;
                bool isFree = isOnBoard && cells[to] is not ('#' or ' ') && (step == 1 || At(lines, 2 * x + right, 2 * y + down) == ' ');
                next[cell, (int)side] = isFree ? to : -1;
            }
    }

    public int Columns { get; }
    public int Rows { get; }
    public override Numbers Start { get; }

    /// <summary>The letters of all pieces, in order.</summary>
    protected string Letters { get; }

    /// <summary>From the first cell of a piece to the middle of all its cells, counted in cells.</summary>
    public (float X, float Y) MiddleOf(int piece)
    {
        return (Middle(cell => cell.X), Middle(cell => cell.Y));

        float Middle(Func<(int X, int Y), int> along) => (shapes[piece].Min(along) + shapes[piece].Max(along)) / 2f;
    }

    /// <summary>The cells that a piece covers.</summary>
    public IEnumerable<int> CellsOf(Numbers state, int piece) => shapes[piece].Select(cell => state[piece] + cell.X + cell.Y * Columns);

    public override bool Solved(Numbers state)
    {
        if (goal == "") return false;
        int[] board = Board(state);
        for (int cell = 0; cell < goal.Length; cell++)
            if (!Fits(board[cell], goal[cell])) return false;
        return true;

        bool Fits(int piece, char wanted) => wanted == Any ? piece >= 0 : !char.IsLetter(wanted) || piece >= 0 && Letters[piece] == wanted;
    }

    public override IEnumerable<Numbers> Goals => Letters.All(goal.Contains) ? [new([.. Letters.Select(letter => goal.IndexOf(letter))])] : [];

    public override Numbers Alike(Numbers state) => state.Alike(kinds);

    public override string Text(Numbers state)
    {
        var (lines, step) = Lines(start);
        int[] board = Board(state);
        return string.Concat(lines.Select((line, y) => "\n    " + string.Concat(line.Select((sign, x) => y % step > 0 || x % step > 0 ? sign
            : board[x / step + y / step * Columns] is >= 0 and var piece ? Letters[piece] : char.IsLetter(sign) ? '.' : sign))));
    }

    protected bool IsTrap(int cell) => cells[cell] == Trap;

    /// <summary>The neighbouring cell on that side, or -1 if nothing can pass.</summary>
    public int Next(int cell, Side side) => next[cell, (int)side];

    /// <summary>For each cell, the piece that covers it, or -1.</summary>
    protected int[] Board(Numbers state)
    {
        int[] board = new int[cells.Length];
        Array.Fill(board, -1);
        for (int piece = 0; piece < state.Count; piece++)
            foreach (var (x, y) in shapes[piece]) board[state[piece] + x + y * Columns] = piece;
        return board;
    }

    /// <summary>True if the piece can move one cell to that side.</summary>
    protected bool CanGo(int[] board, Numbers state, int piece, Side side)
    {
        foreach (var (x, y) in shapes[piece])
            if (Next(state[piece] + x + y * Columns, side) is var to && (to < 0 || board[to] >= 0 && board[to] != piece)) return false;
        return true;
    }

    /// <summary>True if the piece is longer in that direction than across. A piece of one cell counts as horizontal.</summary>
    protected bool LiesAlong(int piece, Side side) =>
        shapes[piece].Max(cell => cell.X) - shapes[piece].Min(cell => cell.X) is var width && shapes[piece].Max(cell => cell.Y) is var height
        && (side is Side.Left or Side.Right ? width > height || width + height == 0 : height > width);

    string Read(string board)
    {
        var (lines, step) = Lines(board);
        return string.Concat(from y in Enumerable.Range(0, Rows) from x in Enumerable.Range(0, Columns) select At(lines, x * step, y * step));
    }

    static (string[] Lines, int Step) Lines(string board)
    {
        string[] lines = board.ReplaceLineEndings("\n").Split('\n');
        bool areApart = lines[0].Length > 1 && lines.Where((_, y) => y % 2 == 0).All(line => line.Where((_, x) => x % 2 == 1).All(sign => sign is ' ' or '|'));
        return (lines, areApart ? 2 : 1);
    }

    static char At(string[] lines, int x, int y) => y < lines.Length && x < lines[y].Length ? lines[y][x] : ' ';
}
