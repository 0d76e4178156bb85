using System.Numerics;

/// <summary>Black pebbles against white ones. Pebbles in a line between two of the other colour turn over.
/// When nobody can move, the colour with more pebbles wins. If black doesn't win, a new game begins.</summary>
/// <remarks>The fields are numbered down each column, from the left. White plays at random.</remarks>
sealed class BlackAndWriteChessGame(RoomPart part) : PuzzleGame(part)
{
    const int Size = 6, Empty = 0, Black = 1, White = 2;
    const double DropSeconds = .4, TurnSeconds = .3, ThinkSeconds = .7, LookSeconds = .4, LostSeconds = 2, SolveStep = .16;
    static readonly Vector2 drop = new(0, -70);
    static readonly (int X, int Y)[] dirVec = [(-1, 0), (-1, -1), (0, -1), (1, -1), (1, 0), (1, 1), (0, 1), (-1, 1)];

    // A whole game that black wins, with the moves of both colours in turn.
    static readonly int[] shownGame = [8, 7, 27, 2, 0, 12, 1, 9, 4, 10, 13, 26, 19, 22, 31, 32, 33, 18, 25, 34, 35, 30, 3, 28, 16, 23, 24, 29, 6, 5, 17, 11];

    ClickButton[] clickBtns;
    SceneObject qiziShow;               // everything on the board
    SceneObject[] selectTemplate;       // the fields where black may go
    SceneObject[] chess, black, white;  // a pebble for each field, with its two sides
    SceneObject[] gaoliang;             // marks the last pebble of each colour
    SceneObject[] sprLeft, sprRight;    // the numbers of black and white pebbles: tens and ones
    SceneObject[] crown;                // for the colour with more pebbles
    SceneObject[] signs;                // a pebble on the plate of each colour

    int[] mapData = [];
    bool isBusy;

    protected override bool IsMoving => isBusy;
    protected override double SolveSeconds => shownGame.Length * SolveStep;

    /// <summary>Produces one move at a time, because black's next move depends on white's answer.</summary>
    public override IEnumerable<Gesture> SolvingGestures
    {
        get
        {
            while (!IsSolved) yield return clickBtns[Legal(mapData, Black).DefaultIfEmpty().MaxBy(Worth)];
        }
    }

    protected override void Init()
    {
        HasWinSound = false;        // the secret compartment has its own sound
        mapData = Opening();
        clickBtns.WhenPressed(Press);
        Draw();
    }

    protected override void Begin() => Draw();

    public override void ResetAll(bool isInstant)
    {
        mapData = Opening();
        Draw();
    }

    void Press(int cell)
    {
        if (!IsOpen) return;
        if (Legal(mapData, Black).Contains(cell)) Routine.Start(this, routine => Play(cell, routine));
        else
        {
            PlayNewSound("ui.no");
            foreach (int other in Legal(mapData, Black)) selectTemplate[other].Shake(); // shows where black can go
        }
    }

    /// <summary>Plays black's move, then white's moves until black can move again.</summary>
    async Task Play(int cell, Routine routine)
    {
        isBusy = true;
        var gate = Hold();
        await Put(cell, Black, routine);
        while (true)
        {
            int[] answers = [.. Legal(mapData, White)];
            if (answers.Length > 0)
            {
                await routine.Seconds(ThinkSeconds);
                await Put(answers[QVTool.Random.Range(0, answers.Length)], White, routine);
                await routine.Seconds(LookSeconds);
            }
            else Pass(White);
            if (Legal(mapData, Black).Any() || answers.Length == 0) break;
            Pass(Black);
        }
        bool isOver = !Legal(mapData, Black).Any();
        if (isOver && Count(Black) <= Count(White))
        {
            PlayNewSound("ui.fail");
            await routine.Seconds(LostSeconds);
            mapData = Opening();
            ShowsAnswer(); // the new board
            isOver = false;
        }
        isBusy = false;
        gate.Dispose();
        if (isOver) Finish();
        else Draw();
        HasAnswered();
    }

    /// <summary>Shows that a colour has to pass, so that the player understands why the other one moves again.</summary>
    void Pass(int colour)
    {
        if (!Legal(mapData, Black + White - colour).Any()) return;
        PlayNewSound("ui.no");
        signs[colour - 1].Shake();
    }

    async Task Put(int cell, int colour, Routine routine)
    {
        int[] turned = [.. Enclosed(mapData, cell, colour)];
        mapData[cell] = colour;
        Draw();
        var pebble = chess[cell];
        (pebble.Position, pebble.Alpha) = (pebble.Home + drop, 0);
        pebble.FadeTo(1, DropSeconds / 2);
        await routine.End(pebble.MoveTo(pebble.Home, DropSeconds));
        PlayNewSound("kdb_50_qizi");
        ShowsAnswer();
        gaoliang.Only(colour - 1);
        gaoliang[colour - 1].Position = pebble.Home;
        foreach (int other in turned) mapData[other] = colour;
        foreach (int other in turned) Turn(other);
        await routine.Seconds(TurnSeconds);
        Draw();
    }

    /// <summary>Turns a pebble to its other side.</summary>
    void Turn(int cell) => Tween.Start(chess[cell], TurnSeconds, () => t =>
    {
        if (t > .5f) DrawSide(cell);
        chess[cell].Scale = new(Math.Max(.05f, Math.Abs(1 - 2 * t)), 1);
    });

    protected override async Task Solve(Routine routine)
    {
        var turns = Rest();
        if (turns.Count == 0)
        {
            ResetAll(true);
            turns = [.. shownGame.Select((cell, turn) => (cell, 1 + turn % 2))];
        }
        foreach (var (cell, colour) in turns)
        {
            Set(mapData, cell, colour);
            PlayNewSound("kdb_50_qizi");
            Draw();
            await routine.Seconds(SolveStep);
        }
    }

    /// <summary>The rest of the game, if white always turns as few pebbles as possible. Empty if black loses even so.</summary>
    List<(int Cell, int Colour)> Rest()
    {
        int[] cells = [.. mapData];
        List<(int, int)> turns = [];
        for (int colour = Black; Legal(cells, Black).Concat(Legal(cells, White)).Any(); colour = Black + White - colour)
        {
            int[] legal = [.. Legal(cells, colour)];
            if (legal.Length == 0) continue;
            int cell = colour == Black ? legal.MaxBy(one => Enclosed(cells, one, Black).Count()) : legal.MinBy(one => Enclosed(cells, one, White).Count());
            Set(cells, cell, colour);
            turns.Add((cell, colour));
        }
        return cells.Count(one => one == Black) > cells.Count(one => one == White) ? turns : [];
    }

    protected override void DrawSolved()
    {
        if (Legal(mapData, Black).Any() || Legal(mapData, White).Any() || Count(Black) <= Count(White))
        {
            mapData = Opening();
            foreach (var (turn, cell) in shownGame.Index()) Set(mapData, cell, 1 + turn % 2);
        }
        Draw();
    }

    void Draw()
    {
        qiziShow.Visible = IsOn || IsSolved || isBusy;
        int[] legal = IsOpen ? [.. Legal(mapData, Black)] : [];
        for (int cell = 0; cell < mapData.Length; cell++)
        {
            selectTemplate[cell].Visible = legal.Contains(cell);
            DrawSide(cell);
        }
        if (Count(Empty) == mapData.Length - 4 || IsSolved) gaoliang.Only(-1);
        crown.Only(!qiziShow.Visible ? -1 : Math.Sign(Count(White) - Count(Black)) switch { < 0 => 0, 0 => -1, _ => 1 });
        Write(sprLeft, Count(Black));
        Write(sprRight, Count(White));
    }

    void DrawSide(int cell)
    {
        chess[cell].Visible = mapData[cell] != Empty;
        (black[cell].Visible, white[cell].Visible) = (mapData[cell] == Black, mapData[cell] == White);
    }

    void Write(SceneObject[] digits, int count)
    {
        digits[0].Children.Only(qiziShow.Visible ? count / 10 : -1);
        digits[1].Children.Only(qiziShow.Visible ? count % 10 : -1);
    }

    int Count(int colour) => mapData.Count(one => one == colour);

    static int[] Opening()
    {
        var cells = new int[Size * Size];
        cells[Size * 2 + 2] = cells[Size * 3 + 3] = White;
        cells[Size * 2 + 3] = cells[Size * 3 + 2] = Black;
        return cells;
    }

    static IEnumerable<int> Legal(int[] cells, int colour) => Enumerable.Range(0, cells.Length).Where(cell => Enclosed(cells, cell, colour).Any());

    /// <summary>The pebbles that would turn over if this colour were put on this field. Without any, the move isn't allowed.</summary>
    static IEnumerable<int> Enclosed(int[] cells, int cell, int colour)
    {
        if (cells[cell] != Empty) yield break;
        foreach (var (dx, dy) in dirVec)
        {
            var line = new List<int>();
            for (int x = cell / Size + dx, y = cell % Size + dy; x is >= 0 and < Size && y is >= 0 and < Size && cells[x * Size + y] != Empty; x += dx, y += dy)
            {
                if (cells[x * Size + y] == colour)
                {
                    foreach (int other in line) yield return other;
                    break;
                }
                line.Add(x * Size + y);
            }
        }
    }

    static void Set(int[] cells, int cell, int colour)
    {
        foreach (int other in Enclosed(cells, cell, colour).Append(cell).ToArray()) cells[other] = colour;
    }

    /// <summary>The value of a move for black. Corners are good, and so are moves that leave white few answers.</summary>
    int Worth(int cell)
    {
        int[] after = [.. mapData];
        Set(after, cell, Black);
        bool isCorner = cell is 0 or Size - 1 or Size * (Size - 1) or Size * Size - 1;
        return (isCorner ? 20 : 0) - Legal(after, White).Count();
    }
}
