using Engine;

/// <summary>A honeycomb of bells. The jester slides in one of six directions until the edge, a knot or his own track stops him; all bells must ring. He can also go back as he came, slide by slide.</summary>
/// <param name="comb">The cells row by row, as in <see cref="HoneycombRules"/>.</param>
sealed class HexagonalChessboardGame(RoomPart part, int[] comb) : PuzzleGame<Honeycomb, int>(part, new HoneycombRules(comb))
{
    const double MoveTime = .2, Rest = .1; // from cell to cell, and after the last one

    static readonly int[] solution = [5, 1, 2, 1, 2, 3, 4, 5, 1, 0, 5, 3, 2, 3, 5, 3, 5, 3, 2, 4, 5, 4, 5]; // no other one is known

    readonly Stack<Honeycomb> past = new(); // where each slide began
    readonly List<Honeycomb> right = []; // the boards on the way of the solution

    ClickButton[] direction; ClickButton backBtn; SceneObject[] bells, rung; SceneObject role;

    HoneycombRules Comb => (HoneycombRules)Rules;

    protected override void Init()
    {
        Solution = solution;
        right.Add(Start);
        foreach (int way in solution) right.Add(Rules.Apply(right[^1], way));
        direction.WhenPressed(Act);
        backBtn.onDown += () =>
        {
            if (!IsOpen || past.Count == 0) return;
            var gate = Hold();
            GoBack().Then(gate.Dispose);
        };
    }

    /// <summary>Back to where he went astray, and on from there.</summary>
    public override IEnumerable<Gesture> Way
    {
        get
        {
            List<Honeycomb> boards = [Now, .. past];
            int astray = boards.FindIndex(right.Contains);
            return [.. Enumerable.Repeat<Gesture>(backBtn, astray), .. solution.Skip(right.IndexOf(boards[astray])).Select(GestureOf)];
        }
    }

    protected override async Task Solve(Routine routine)
    {
        while (!right.Contains(Now)) await routine.End(GoBack());
        await base.Solve(routine);
    }

    protected override Gesture GestureOf(int way) => direction[way];

    protected override void Sound(int way) { } // each bell is heard when it rings

    protected override void Begin()
    {
        role.Active = true;
        base.Begin();
    }

    protected override void Draw(Honeycomb state)
    {
        if (state == Start) past.Clear();
        foreach (var (cell, light) in rung.Index()) light.Active = Comb.Rings(state, cell);
        role.Position = bells[state.At].Position;
        Offer(state);
    }

    protected override void Show(Honeycomb before, int way, Honeycomb after, Action end)
    {
        past.Push(before);
        HideArrows();
        Routine.Start(this, async routine =>
        {
            foreach (int cell in Comb.Slide(before, way))
            {
                await routine.End(role.MoveTo(bells[cell].Position, MoveTime));
                rung[cell].Active = true;
                bells[cell].Hop(0);
                PlayNewSound("tnf_jingbixiaoshi");
            }
            await routine.Seconds(Rest);
            foreach (int cell in Comb.Lost(after)) bells[cell].Shake();
            Offer(after);
            end();
        });
    }

    Tween GoBack()
    {
        HideArrows();
        Now = past.Pop();
        PlayNewSound("wood.slide");
        return role.MoveTo(bells[Now.At].Position, 2 * MoveTime).Then(() => Draw(Now));
    }

    void HideArrows()
    {
        foreach (var arrow in direction) arrow.Active = false;
        backBtn.Active = false;
    }

    /// <summary>The ways that he can go now, on the cells around him, and the one that he came.</summary>
    void Offer(Honeycomb state)
    {
        foreach (var (way, arrow) in direction.Index())
        {
            int next = Comb.Slide(state, way).FirstOrDefault(-1);
            arrow.Active = IsOn && next >= 0;
            if (next >= 0) arrow.Position = bells[next].Position;
        }
        backBtn.Active = IsOn && past.Count > 0 && !Rules.Solved(state);
        if (backBtn.Active) backBtn.Position = bells[Comb.Before(past.Peek(), state)].Position;
    }

    protected override bool IsLost(Honeycomb state) => Comb.Lost(state).Any() || base.IsLost(state);

    protected override void DrawSolved()
    {
        role.Active = true;
        base.DrawSolved();
    }
}

/// <param name="Passed">A bit for each cell that he cannot enter any more.</param>
/// <param name="At">Where he stands.</param>
readonly record struct Honeycomb(long Passed, int At);

/// <summary>Six-sided cells round a middle one, numbered row by row. In <paramref name="comb"/> 1 is a bell, 2 a knot that stops him, 3 his start.</summary>
sealed class HoneycombRules(int[] comb) : IRules<Honeycomb, int>
{
    const int Range = 4;

    // Right, and on against the clock. The third number of a cell follows from these two: all three make 0.
    static readonly (int X, int Y)[] moveDirection = [(1, 0), (1, -1), (0, -1), (-1, 0), (-1, 1), (0, 1)];

    static readonly (int X, int Y)[] cells =
        [.. from y in Enumerable.Range(-Range, 2 * Range + 1) from x in Enumerable.Range(-Range, 2 * Range + 1) where Math.Abs(x + y) <= Range select (x, y)];

    public Honeycomb Start { get; } = new(comb.Index().Where(cell => cell.Item != 1).Sum(cell => 1L << cell.Index), Array.IndexOf(comb, 3));

    public bool Rings(Honeycomb state, int cell) => comb[cell] == 1 && IsPassed(state, cell);

    /// <summary>The cells that he comes through.</summary>
    public IEnumerable<int> Slide(Honeycomb state, int way)
    {
        var (x, y) = cells[state.At];
        while (true)
        {
            (x, y) = (x + moveDirection[way].X, y + moveDirection[way].Y);
            int cell = Array.IndexOf(cells, (x, y));
            if (cell < 0 || IsPassed(state, cell)) yield break;
            yield return cell;
        }
    }

    /// <summary>The last cell that he came through on his way from one to the other.</summary>
    public int Before(Honeycomb from, Honeycomb to) =>
        Moves(from).Select(way => Slide(from, way).Prepend(from.At).ToList()).First(cells => cells[^1] == to.At)[^2];

    /// <summary>The cells that he can't reach any more, however he goes.</summary>
    public IEnumerable<int> Lost(Honeycomb state)
    {
        List<int> met = [state.At];
        for (int i = 0; i < met.Count; i++)
            foreach (var (x, y) in moveDirection)
                if (Array.IndexOf(cells, (cells[met[i]].X + x, cells[met[i]].Y + y)) is >= 0 and var cell && !IsPassed(state, cell) && !met.Contains(cell)) met.Add(cell);
        return Enumerable.Range(0, cells.Length).Where(cell => !IsPassed(state, cell) && !met.Contains(cell));
    }

    public IEnumerable<int> Moves(Honeycomb state) => Enumerable.Range(0, moveDirection.Length).Where(way => Slide(state, way).Any());

    public Honeycomb Apply(Honeycomb state, int way) => Slide(state, way).Aggregate(state, (now, cell) => new(now.Passed | 1L << cell, cell));

    public bool Solved(Honeycomb state) => state.Passed == (1L << cells.Length) - 1;

    static bool IsPassed(Honeycomb state, int cell) => (state.Passed >> cell & 1) != 0;
}
