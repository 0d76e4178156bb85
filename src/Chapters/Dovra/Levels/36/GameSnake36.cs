using System.Numerics;

/// <summary>Fire hoses on a board. The player pulls either end from cell to cell, and the hose follows like a snake.
/// Both ends must reach the taps with the sign of the hose.</summary>
sealed class GameSnake36 : PuzzleGame<Numbers, (int End, Side Side)>
{
    const double StepSeconds = .09;

    ClickButton[] ends;             // both ends of the first hose, then of the next
    Line[] hoses, waters;           // the water appears in a hose that is connected
    GameBoard cells;

    readonly Board board;

    /// <param name="columns">The number of columns of the board.</param>
    /// <param name="blocked">Cells that no hose can enter.</param>
    /// <param name="start">The cells of each hose at the start, from one end to the other.</param>
    /// <param name="taps">Two cells for each hose.</param>
    public GameSnake36(RoomPart part, int columns, int rows, int[] blocked, int[][] start, int[] taps)
        : this(part, new Board(columns, rows, blocked, start, taps)) { }

    GameSnake36(RoomPart part, Board board) : base(part, board)
    {
        this.board = board;
        Pace = .05;
        Solution =
        [
            (2, Side.Left), (4, Side.Right), (2, Side.Left), (2, Side.Left), (2, Side.Left), (5, Side.Right), (2, Side.Down),
            (2, Side.Down), (5, Side.Down), (5, Side.Right), (5, Side.Up), (5, Side.Left), (5, Side.Up), (5, Side.Right),
            (1, Side.Up), (1, Side.Up), (1, Side.Right), (2, Side.Down), (1, Side.Up), (1, Side.Up), (2, Side.Down),
        ];
    }

    protected override void Init()
    {
        cells = new(ends[0], board.Columns, board.Rows);
        foreach (var (end, button) in ends.Index())
        {
            button.clickSnd = "none";
            button.Swipe(cells.CellSize, () => IsOpen, side =>
            {
                bool canGo = Rules.Moves(Now).Contains((end, side));
                Act((end, side));
                return canGo;
            });
        }
    }

    protected override Gesture GestureOf((int End, Side Side) move) => ends[move.End].Pull(move.Side, cells.CellSize);

    protected override void Sound((int End, Side Side) move) => PlayNewSound("yek36_MoveChong");

    protected override void Draw(Numbers state)
    {
        for (int hose = 0; hose < hoses.Length; hose++) Lay(hose, [.. board.Hose(state, hose).Select(cell => cells[cell])], board.IsRight(state, hose));
    }

    protected override void Show(Numbers before, (int End, Side Side) move, Numbers after, Action end)
    {
        int hose = move.End / 2;
        // The cell that the pulled end moves to, then all cells that the hose was on.
        Vector2[] way = [.. board.FromEnd(after, move.End).Take(1).Concat(board.FromEnd(before, move.End)).Select(cell => cells[cell])];
        Tween.Start(ends[move.End], StepSeconds, () => t =>
        {
            Vector2[] now = [Vector2.Lerp(way[1], way[0], t), .. way[1..^1], Vector2.Lerp(way[^1], way[^2], t)];
            Lay(hose, move.End % 2 == 0 ? now : [.. now.Reverse()], false);
        }).Then(() =>
        {
            Draw(after);
            if (board.IsRight(after, hose)) PlayNewSound("water.fill");
            end();
        });
    }

    void Lay(int hose, Vector2[] places, bool isRight)
    {
        hoses[hose].Points = places;
        waters[hose].Points = isRight ? places : [];
        (ends[hose * 2].Position, ends[hose * 2 + 1].Position) = (places[0], places[^1]);
    }

    /// <summary>A state holds the cells of all hoses, one hose after the other.</summary>
    sealed class Board(int columns, int rows, int[] blocked, int[][] start, int[] taps) : Rules<Numbers, (int End, Side Side)>
    {
        readonly int[] begins = [.. start.Select((_, hose) => start.Take(hose).Sum(other => other.Length))];

        public int Columns => columns;
        public int Rows => rows;
        public override Numbers Start { get; } = new([.. start.SelectMany(cells => cells)]);

        public int[] Hose(Numbers state, int hose) => [.. state.Skip(begins[hose]).Take(start[hose].Length)];

        public int[] FromEnd(Numbers state, int end) => end % 2 == 0 ? Hose(state, end / 2) : [.. Hose(state, end / 2).Reverse()];

        // A hose can cross itself, but can't turn back on the spot.
        public override IEnumerable<(int End, Side Side)> Moves(Numbers state)
        {
            for (int end = 0; end < 2 * start.Length; end++)
            {
                int[] hose = FromEnd(state, end);
                foreach (var side in Enum.GetValues<Side>())
                {
                    int next = Next(hose[0], side);
                    if (next < 0 || next == hose[1] || blocked.Contains(next)) continue;
                    if (!IsTaken(state, next, end / 2)) yield return (end, side);
                }
            }
        }

        public override Numbers Apply(Numbers state, (int End, Side Side) move)
        {
            int[] hose = FromEnd(state, move.End);
            int[] pulled = [Next(hose[0], move.Side), .. hose[..^1]];
            if (move.End % 2 == 1) Array.Reverse(pulled);
            return state.With([.. pulled.Select((cell, i) => (begins[move.End / 2] + i, cell))]);
        }

        public bool IsRight(Numbers state, int hose)
        {
            int[] cells = Hose(state, hose), own = taps[(hose * 2)..(hose * 2 + 2)];
            return cells[0] == own[0] && cells[^1] == own[1] || cells[0] == own[1] && cells[^1] == own[0];
        }

        public override bool Solved(Numbers state) => Enumerable.Range(0, start.Length).All(hose => IsRight(state, hose));

        bool IsTaken(Numbers state, int cell, int hose)
        {
            for (int i = 0; i < state.Count; i++)
                if (state[i] == cell && (i < begins[hose] || i >= begins[hose] + start[hose].Length)) return true;
            return false;
        }

        int Next(int cell, Side side)
        {
            var (right, down) = side.Offset;
            int x = cell % columns + right, y = cell / columns + down;
            return x >= 0 && x < columns && y >= 0 && y < rows ? x + y * columns : -1;
        }
    }
}
