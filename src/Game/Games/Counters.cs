namespace Latchlight;

/// <summary>A number for each part. A press adds to some of the numbers, and after the last step they begin again at 0.</summary>
/// <remarks>A move is the number of its part. <c>~part</c> takes a press back. Only players use that one: a search gets there with presses alone.</remarks>
/// <param name="links">For each part, what a press adds to every number. Null if a press adds one to its own part only.</param>
/// <param name="onlyDifferences">The board is also solved if all parts are the same number of steps away from the goal.</param>
public sealed class Counters(int[] start, int[] goal, int steps, int[][]? links = null, bool onlyDifferences = false) : Rules<Numbers, int>
{
    public override Numbers Start { get; } = new([.. start]);

    public override IEnumerable<int> Moves(Numbers state) => Enumerable.Range(0, state.Count);

    public override bool Can(Numbers state, int move) => true;

    public override Numbers Apply(Numbers state, int move)
    {
        var (part, way) = Read(move);
        return new([.. state.Select((value, i) => (value + way * (links == null ? i == part ? 1 : 0 : links[part][i]) + steps) % steps)]);
    }

    /// <summary>Decodes a move: the part, and 1 for forwards or -1 for back.</summary>
    public static (int Part, int Way) Read(int move) => move < 0 ? (~move, -1) : (move, 1);

    /// <summary>If no part affects another, each one is set right in turn.</summary>
    public override List<int>? SolutionFrom(Numbers from) => links != null || onlyDifferences ? Search.SolutionFrom(this, from)
        : [.. goal.SelectMany((value, i) => Enumerable.Repeat(i, (value - from[i] + steps) % steps))];

    public override bool Solved(Numbers state)
    {
        int beside = onlyDifferences ? state[0] - goal[0] : 0;
        return !state.Where((value, i) => onlyDifferences ? (value - goal[i] - beside + 2 * steps) % steps != 0 : value != goal[i]).Any();
    }

    public override IEnumerable<Numbers> Goals => [new(goal)];
}
