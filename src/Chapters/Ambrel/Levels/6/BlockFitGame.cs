using System.Numerics;

/// <summary>Nine crates hang on a crane, one after another. Each falls straight into the wagon, and together they must fill four rows.
/// If all crates are in and a gap is left, the wagon is emptied.</summary>
sealed class BlockFitGame(RoomPart part) : PuzzleGame<Numbers, (int Crate, int Column)>(part, new Cargo())
{
    const double SecondsPerRow = .14, LiftSeconds = .4, SwingSeconds = .15;
    const float Swing = 40;

    ClickButton[] crates; SceneObject[] waiting;        // crates that the crane hasn't picked up yet
    SceneObject beam, tooHigh; SceneObject[] gaps;      // the beam shows where a crate will fall; the others show what went wrong, once all crates are in
    GameBoard fields;

    static Cargo Cargo => field ??= new();

    protected override void Init()
    {
        fields = new(crates[0], Cargo.Columns, Cargo.Rows);
        StartsAnew = true;
        foreach (var (i, crate) in crates.Index())
            crate.Carry(() => IsOpen && i == Cargo.Next(Now), new(60, 60, 1220, 640), drop: () => LetGo(i), over: () => LightUp(i), tap: () => Tap(i));
    }

    void LetGo(int crate)
    {
        if (ColumnUnder(crate) is { } column) Act((crate, column));
        else HangUp(crate);
    }

    /// <summary>The crate swings towards the wagon, to show where it belongs.</summary>
    void Tap(int crate) => crates[crate].MoveTo(crates[crate].Home + new Vector2(Swing, 0), SwingSeconds).Then(() => HangUp(crate));

    void HangUp(int crate)
    {
        beam.Visible = false;
        crates[crate].Land(crates[crate].Home, LiftSeconds, "chain");
    }

    void LightUp(int crate)
    {
        int? column = ColumnUnder(crate);
        beam.Visible = column != null;
        beam.Position = fields.At((column ?? 0) - .5f, -.5f);
        beam.Scale = new(Cargo.SizeOf(crate).X, 1);
    }

    int? ColumnUnder(int crate)
    {
        int column = (int)MathF.Round(fields.Count(crates[crate].Position).X - (Cargo.SizeOf(crate).X - 1) / 2);
        return column >= 0 && Rules.Moves(Now).Contains((crate, column)) ? column : null;
    }

    Vector2 PlaceOf(int crate, int column, int row) => fields.At(column + (Cargo.SizeOf(crate).X - 1) / 2, row + (Cargo.SizeOf(crate).Y - 1) / 2);

    protected override Gesture GestureOf((int Crate, int Column) move) => Gesture.To(crates[move.Crate], PlaceOf(move.Crate, move.Column, 0));

    protected override void Sound((int Crate, int Column) move) { }     // plays when the crate lands

    protected override void Draw(Numbers state)
    {
        beam.Visible = false;
        foreach (var (i, crate) in crates.Index())
        {
            (crate.Visible, crate.Position, crate.Scale) = (false, crate.Home, Vector2.One);
            crate.CanClick = i == Cargo.Next(state);      // otherwise the other crates could cover a small one
        }
        foreach (var (crate, column, row) in Cargo.Landed(state)) (crates[crate].Visible, crates[crate].Position) = (true, PlaceOf(crate, column, row));
        if (HasStarted && Cargo.Next(state) is { } next) crates[next].Visible = true;
        foreach (var (turn, crate) in waiting.Index()) crate.Visible = HasStarted && turn > state.Count;
        bool isOver = Cargo.Next(state) == null;
        int[] lacking = isOver ? [.. Cargo.Gaps(state)] : [];
        foreach (var (i, gap) in gaps.Index()) gap.Visible = lacking.Contains(i);
        tooHigh.Visible = isOver && Cargo.IsTooHigh(state);
    }

    protected override void Show(Numbers before, (int Crate, int Column) move, Numbers after, Action end)
    {
        var crate = crates[move.Crate];
        beam.Visible = false;
        int row = Cargo.RowOf(before, move);
        crate.Position = PlaceOf(move.Crate, move.Column, 0);
        crate.Land(PlaceOf(move.Crate, move.Column, row), SecondsPerRow * (row + 1), "wood.drop");
        After(SecondsPerRow * (row + 1), () =>
        {
            Draw(after);
            if (Cargo.Next(after) == null && !Rules.Solved(after)) PlayNewSound("ui.wrong");
            end();
        });
    }
}

/// <summary>What the wagon holds: the column of each crate that has landed, in the crane's order.</summary>
sealed class Cargo : Rules<Numbers, (int Crate, int Column)>
{
    public const int Columns = 9, Rows = 8;
    const int Full = 4;

    static readonly string[][] shapes =
        [["###"], ["..#", "###"], ["##", "#."], ["####"], ["##"], ["#..#", "####"], ["###", "###"], ["##", "##"], ["###", "#.."]];
    static readonly int[] order = [6, 1, 8, 7, 3, 2, 5, 4, 0];

    public override Numbers Start { get; } = new();

    public static Vector2 SizeOf(int crate) => new(shapes[crate][0].Length, shapes[crate].Length);

    public static int? Next(Numbers state) => state.Count < order.Length ? order[state.Count] : null;

    /// <summary>Where each crate lies: its leftmost column, and its top row counted from above.</summary>
    public static IEnumerable<(int Crate, int Column, int Row)> Landed(Numbers state)
    {
        int[] heaps = [.. Enumerable.Repeat(Rows, Columns)];
        foreach (var (i, column) in state.Index())
        {
            int row = Drop(heaps, order[i], column);
            yield return (order[i], column, row);
        }
    }

    public static int RowOf(Numbers state, (int Crate, int Column) move) => Drop(Heaps(state), move.Crate, move.Column);

    /// <summary>The highest occupied row of each column. Crates only fall, so nothing ever gets below it.</summary>
    static int[] Heaps(Numbers state)
    {
        int[] heaps = [.. Enumerable.Repeat(Rows, Columns)];
        foreach (var (i, column) in state.Index()) Drop(heaps, order[i], column);
        return heaps;
    }

    /// <summary>Drops a crate onto the heaps. The result is its top row, which is negative if there is no room left.</summary>
    static int Drop(int[] heaps, int crate, int column)
    {
        var shape = shapes[crate];
        var parts = Enumerable.Range(0, shape[0].Length);
        int row = parts.Min(x => heaps[column + x] - 1 - Array.FindLastIndex(shape, line => line[x] == '#'));
        foreach (int x in parts) heaps[column + x] = row + Array.FindIndex(shape, line => line[x] == '#');
        return row;
    }

    /// <summary>The empty fields of the lowest four rows that no crate can fill any more: they are covered from above, or all crates are in.</summary>
    public static IEnumerable<int> Gaps(Numbers state)
    {
        var taken = Landed(state).SelectMany(crate => PartsOf(crate.Crate).Select(part => (part.X + crate.Column, part.Y + crate.Row))).ToHashSet();
        int[] heaps = Heaps(state);
        return
            from row in Enumerable.Range(Rows - Full, Full)
            from column in Enumerable.Range(0, Columns)
            where (row > heaps[column] || Next(state) == null) && !taken.Contains((column, row))
            select (row - Rows + Full) * Columns + column;
    }

    /// <summary>A crate sticks out of the wagon.</summary>
    public static bool IsTooHigh(Numbers state) => Heaps(state).Any(heap => heap < Rows - Full);

    static IEnumerable<(int X, int Y)> PartsOf(int crate) =>
        from line in shapes[crate].Index()
        from part in line.Item.Index()
        where part.Item == '#'
        select (part.Index, line.Index);

    public override IEnumerable<(int Crate, int Column)> Moves(Numbers state)
    {
        if (Next(state) is not { } crate) return [];
        var columns = Enumerable.Range(0, Columns + 1 - (int)SizeOf(crate).X);
        return columns.Select(column => (crate, column)).Where(move => RowOf(state, move) >= 0);
    }

    public override Numbers Apply(Numbers state, (int Crate, int Column) move) => new([.. state, move.Column]);

    // All crates together have exactly the size of four rows.
    public override bool Solved(Numbers state) => state.Count == order.Length && Heaps(state).All(heap => heap == Rows - Full);

    public override List<(int Crate, int Column)>? SolutionFrom(Numbers from)
    {
        if (Solved(from)) return [];
        if (IsTooHigh(from) || Gaps(from).Any()) return null;
        foreach (var move in Moves(from))
            if (SolutionFrom(Apply(from, move)) is { } rest)
                return [move, .. rest];
        return null;
    }
}
