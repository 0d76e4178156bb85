/// <summary>A honeycomb of bells. The jester slides in one of six directions until the edge, a knot or his own track stops him. All bells must ring.
/// He never crosses his own track, so a wrong slide means starting again.</summary>
/// <param name="comb">The cells row by row, as in <see cref="HoneycombRules"/>.</param>
sealed class HexagonalChessboardGame(RoomPart part, int[] comb) : PuzzleGame<Honeycomb, int>(part, new HoneycombRules(comb))
{
    const double MoveTime = .2;     // from cell to cell
    const double Rest = .1;         // after the last cell

    static readonly int[] solution = [5, 1, 2, 1, 2, 3, 4, 5, 1, 0, 5, 3, 2, 3, 5, 3, 5, 3, 2, 4, 5, 4, 5]; // the only known solution

    ClickButton[] direction; SceneObject[] bells, rung; SceneObject role;

    HoneycombRules Comb => (HoneycombRules)Rules;

    protected override void Init()
    {
        Solution = solution;
        direction.WhenPressed(Act);
    }

    protected override Gesture GestureOf(int way) => direction[way];

    protected override void Sound(int way) { } // each bell plays its own sound

    protected override void Begin()
    {
        role.Visible = true;
        base.Begin();
    }

    protected override void Draw(Honeycomb state)
    {
        foreach (var (cell, light) in rung.Index()) light.Visible = Comb.Rings(state, cell);
        role.Position = bells[state.At].Position;
        Offer(state);
    }

    protected override void Show(Honeycomb before, int way, Honeycomb after, Action end)
    {
        foreach (var arrow in direction) arrow.Visible = false;
        Routine.Start(this, async routine =>
        {
            foreach (int cell in Comb.Slide(before, way))
            {
                await routine.End(role.MoveTo(bells[cell].Position, MoveTime));
                rung[cell].Visible = true;
                bells[cell].Hop(0);
                PlayNewSound("tnf_jingbixiaoshi");
            }
            await routine.Seconds(Rest);
            Offer(after);
            end();
        });
    }

    /// <summary>Shows an arrow for each direction in which the jester can slide.</summary>
    void Offer(Honeycomb state)
    {
        foreach (var (way, arrow) in direction.Index())
        {
            int next = Comb.Slide(state, way).FirstOrDefault(-1);
            arrow.Visible = IsOn && next >= 0;
            if (next >= 0) arrow.Position = bells[next].Position;
        }
    }

    protected override void DrawSolved()
    {
        role.Visible = true;
        base.DrawSolved();
    }
}

/// <param name="Passed">A bit for each cell that the jester can't enter any more.</param>
/// <param name="At">The jester's cell.</param>
readonly record struct Honeycomb(long Passed, int At);

/// <summary>Six-sided cells around a middle one, numbered row by row.
/// In <paramref name="comb"/>, 1 is a bell, 2 a knot that stops the jester, and 3 his start.</summary>
sealed class HoneycombRules(int[] comb) : Rules<Honeycomb, int>
{
    const int Range = 4;

    // First to the right, then on counterclockwise. A cell has a third coordinate, which isn't stored: all three add up to 0.
    static readonly (int X, int Y)[] moveDirection = [(1, 0), (1, -1), (0, -1), (-1, 0), (-1, 1), (0, 1)];

    static readonly (int X, int Y)[] cells =
        [.. from y in Enumerable.Range(-Range, 2 * Range + 1) from x in Enumerable.Range(-Range, 2 * Range + 1) where Math.Abs(x + y) <= Range select (x, y)];

    public override Honeycomb Start { get; } = new(comb.Index().Where(cell => cell.Item != 1).Sum(cell => 1L << cell.Index), Array.IndexOf(comb, 3));

    public bool Rings(Honeycomb state, int cell) => comb[cell] == 1 && IsPassed(state, cell);

    /// <summary>The cells that the jester passes on a slide.</summary>
    public IEnumerable<int> Slide(Honeycomb state, int way)
    {
        for (int cell = Beside(state.At, way); cell >= 0 && !IsPassed(state, cell); cell = Beside(cell, way)) yield return cell;
    }

    /// <summary>The next cell in a direction, or -1 beyond the edge.</summary>
    static int Beside(int cell, int way) => Array.IndexOf(cells, (cells[cell].X + moveDirection[way].X, cells[cell].Y + moveDirection[way].Y));

    public override IEnumerable<int> Moves(Honeycomb state) => Enumerable.Range(0, moveDirection.Length).Where(way => Slide(state, way).Any());

    public override Honeycomb Apply(Honeycomb state, int way) => Slide(state, way).Aggregate(state, (now, cell) => new(now.Passed | 1L << cell, cell));

    public override bool Solved(Honeycomb state) => state.Passed == (1L << cells.Length) - 1;

    static bool IsPassed(Honeycomb state, int cell) => (state.Passed >> cell & 1) != 0;
}
