using System.Numerics;

/// <summary>Five steps on their poles. Whoever pulls one takes along what is tied to its bow, as far as all of them can go; all belong on the line in the middle.</summary>
sealed class ConnMoveGame(RoomPart part) : PuzzleGame<Numbers, (int Step, int Row)>(part, new TiedSteps(start, tied))
{
    const float RowHeight = 70;
    const double SettleSeconds = .2;

    static readonly int[] start = [3, 0, 3, 0, 1];
    static readonly int[][] tied = [[1], [], [3], [0], [3]];                        // what hangs on the bow of each

    // The ribbons: from whose bow, to whom, and where they are pinned there.
    static readonly (int From, int To, float Pin)[] ends = [(0, 1, -32), (2, 3, -34), (3, 0, 30), (4, 3, 34)];
    const float Hem = 22;       // from the middle of a step to where its ribbons begin

    ClickButton[] allItemArr; SceneObject[] lights, glows; Line[] ties;

    readonly float[] rows = [.. start.Select(row => (float)row)];                   // also between two rows, while they move
    float grip;

    protected override void Init()
    {
        foreach (var (step, button) in allItemArr.Index())
        {
            button.clickSnd = "none";
            button.onDown += () => Take(step);
            button.onDrag += _ => Pull(step);
        }
        Glow([]);
    }

    void Take(int step)
    {
        if (!IsOpen) return;
        PlayNewSound("cedrin_5_huadong");
        grip = allItemArr[step].FingerPlace.Y;
        Glow([step, .. tied[step]]);
        allItemArr[step].WhenLetGo(() => LetGo(step));
    }

    void Pull(int step)
    {
        if (!IsOpen) return;
        int[] group = [step, .. tied[step]];
        float by = Math.Clamp((grip - allItemArr[step].FingerPlace.Y) / RowHeight, -group.Min(one => Now[one]), TiedSteps.Top - group.Max(one => Now[one]));
        foreach (int one in group) rows[one] = Now[one] + by;
        Place();
    }

    void LetGo(int step)
    {
        Glow([]);
        int row = (int)MathF.Round(rows[step]);
        if (row != Now[step]) Act((step, row));
        else Settle(Now, () => { });
    }

    /// <summary>Shows which of them go together.</summary>
    void Glow(int[] group)
    {
        foreach (var (step, glow) in glows.Index()) glow.Active = group.Contains(step);
    }

    protected override Gesture GestureOf((int Step, int Row) move) => Gesture.To(allItemArr[move.Step], PlaceOf(move.Step, move.Row));

    protected override void Sound((int Step, int Row) move) => PlayNewSound("wood.tap");

    protected override void Draw(Numbers state)
    {
        for (int step = 0; step < rows.Length; step++) rows[step] = state[step];
        Place();
    }

    protected override void Show(Numbers before, (int Step, int Row) move, Numbers after, Action end) => Settle(after, end);

    void Settle(Numbers state, Action end) => Tween.Start(this, SettleSeconds, () =>
    {
        float[] from = [.. rows];
        return t =>
        {
            for (int step = 0; step < rows.Length; step++) rows[step] = from[step] + (state[step] - from[step]) * t;
            Place();
        };
    }).Then(end);

    void Place()
    {
        foreach (var (step, button) in allItemArr.Index())
        {
            button.Position = PlaceOf(step, rows[step]);
            lights[step].Active = rows[step] == TiedSteps.Line;
        }
        foreach (var (tie, (from, to, pin)) in ends.Index())
            ties[tie].Points = [allItemArr[from].Position + new Vector2(0, Hem), allItemArr[to].Position + new Vector2(pin, Hem)];
    }

    Vector2 PlaceOf(int step, float row) => allItemArr[step].Home + new Vector2(0, (start[step] - row) * RowHeight);
}

/// <summary>Each stands in one of five rows. One that moves takes those along that are tied to it, but not what is tied to those.</summary>
sealed class TiedSteps(int[] start, int[][] tied) : IRules<Numbers, (int Step, int Row)>
{
    public const int Top = 4, Line = 2;

    public Numbers Start { get; } = new([.. start]);

    public IEnumerable<(int Step, int Row)> Moves(Numbers state) =>
        from step in Enumerable.Range(0, state.Count)
        from row in Enumerable.Range(0, Top + 1)
        where row != state[step] && tied[step].All(other => state[other] + row - state[step] is >= 0 and <= Top)
        select (step, row);

    public Numbers Apply(Numbers state, (int Step, int Row) move)
    {
        int by = move.Row - state[move.Step];
        return new([.. state.Select((row, step) => step == move.Step || tied[move.Step].Contains(step) ? row + by : row)]);
    }

    public bool Solved(Numbers state) => state.All(row => row == Line);
}
