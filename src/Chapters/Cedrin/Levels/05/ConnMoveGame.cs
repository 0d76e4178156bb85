using System.Numerics;

/// <summary>Five steps on poles. When the player pulls a step, the steps tied to its bow move with it, as far as all of them can go.
/// All five belong on the line in the middle.</summary>
sealed class ConnMoveGame(RoomPart part) : NotchGame(part, new TiedSteps(start, tied))
{
    const float RowHeight = 70;

    static readonly int[] start = [3, 0, 3, 0, 1];
    static readonly int[][] tied = [[1], [], [3], [0], [3]];                        // the steps tied to each step's bow

    // The ribbons: the step with the bow, the step it pulls, and the point where the ribbon is pinned on that step.
    static readonly (int From, int To, float Pin)[] ends = [(0, 1, -32), (2, 3, -34), (3, 0, 30), (4, 3, 34)];
    const float Hem = 22;       // the distance from the middle of a step to its ribbons

    ClickButton[] allItemArr; SceneObject[] glows; Line[] ties;

    protected override void Init()
    {
        Pull(allItemArr, _ => new(0, -RowHeight), "wood.tap");
        Glow([]);
    }

    protected override void Mark(int step, bool isHeld)
    {
        if (isHeld) PlayNewSound("cedrin_5_huadong");
        Glow(isHeld ? [step, .. tied[step]] : []);
    }

    /// <summary>Lights up the steps that move together.</summary>
    void Glow(int[] group)
    {
        foreach (var (step, glow) in glows.Index()) glow.Visible = group.Contains(step);
    }

    protected override void Sound((int Piece, int To) move) => PlayNewSound("wood.tap");

    protected override void DrawAt(IReadOnlyList<float> rows)
    {
        foreach (var (step, button) in allItemArr.Index()) button.Position = button.Home + new Vector2(0, (start[step] - rows[step]) * RowHeight);
        foreach (var (tie, (from, to, pin)) in ends.Index())
            ties[tie].Points = [allItemArr[from].Position + new Vector2(0, Hem), allItemArr[to].Position + new Vector2(pin, Hem)];
    }
}

/// <summary>Each step is in one of five rows. A step moves the steps tied to it, but these don't move others.</summary>
sealed class TiedSteps(int[] start, int[][] tied) : Rules<Numbers, (int Piece, int To)>
{
    const int Top = 4, Line = 2;

    public override Numbers Start { get; } = new([.. start]);

    public override IEnumerable<(int Piece, int To)> Moves(Numbers state) =>
        from step in Enumerable.Range(0, state.Count)
        from row in Enumerable.Range(0, Top + 1)
        where row != state[step] && tied[step].All(other => state[other] + row - state[step] is >= 0 and <= Top)
        select (step, row);

    public override Numbers Apply(Numbers state, (int Piece, int To) move)
    {
        int by = move.To - state[move.Piece];
        return new([.. state.Select((row, step) => step == move.Piece || tied[move.Piece].Contains(step) ? row + by : row)]);
    }

    public override bool Solved(Numbers state) => state.All(row => row == Line);
    public override IEnumerable<Numbers> Goals => [new([.. start.Select(_ => Line)])];
}
