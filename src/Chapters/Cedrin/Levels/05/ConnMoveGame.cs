using System.Numerics;

/// <summary>Five steps on their poles. Whoever pulls one takes along what is tied to its bow, as far as all of them can go; all belong on the line in the middle.</summary>
sealed class ConnMoveGame(RoomPart part) : NotchGame(part, new TiedSteps(start, tied))
{
    const float RowHeight = 70;

    static readonly int[] start = [3, 0, 3, 0, 1];
    static readonly int[][] tied = [[1], [], [3], [0], [3]];                        // what hangs on the bow of each

    // The ribbons: from whose bow, to whom, and where they are pinned there.
    static readonly (int From, int To, float Pin)[] ends = [(0, 1, -32), (2, 3, -34), (3, 0, 30), (4, 3, 34)];
    const float Hem = 22;       // from the middle of a step to where its ribbons begin

    ClickButton[] allItemArr; SceneObject[] lights, glows; Line[] ties;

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

    /// <summary>Shows which of them go together.</summary>
    void Glow(int[] group)
    {
        foreach (var (step, glow) in glows.Index()) glow.Active = group.Contains(step);
    }

    protected override void Sound((int Piece, int To) move) => PlayNewSound("wood.tap");

    protected override void Stand(IReadOnlyList<float> rows)
    {
        foreach (var (step, button) in allItemArr.Index())
        {
            button.Position = button.Home + new Vector2(0, (start[step] - rows[step]) * RowHeight);
            lights[step].Active = rows[step] == TiedSteps.Line;
        }
        foreach (var (tie, (from, to, pin)) in ends.Index())
            ties[tie].Points = [allItemArr[from].Position + new Vector2(0, Hem), allItemArr[to].Position + new Vector2(pin, Hem)];
    }
}

/// <summary>Each stands in one of five rows. One that moves takes those along that are tied to it, but not what is tied to those.</summary>
sealed class TiedSteps(int[] start, int[][] tied) : IRules<Numbers, (int Piece, int To)>
{
    public const int Top = 4, Line = 2;

    public Numbers Start { get; } = new([.. start]);

    public IEnumerable<(int Piece, int To)> Moves(Numbers state) =>
        from step in Enumerable.Range(0, state.Count)
        from row in Enumerable.Range(0, Top + 1)
        where row != state[step] && tied[step].All(other => state[other] + row - state[step] is >= 0 and <= Top)
        select (step, row);

    public Numbers Apply(Numbers state, (int Piece, int To) move)
    {
        int by = move.To - state[move.Piece];
        return new([.. state.Select((row, step) => step == move.Piece || tied[move.Piece].Contains(step) ? row + by : row)]);
    }

    public bool Solved(Numbers state) => state.All(row => row == Line);
}
