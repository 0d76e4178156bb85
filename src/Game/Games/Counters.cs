namespace Latchlight;

/// <summary>A number for each part: a press on one adds to some of them, round and round.</summary>
/// <param name="links">For each part what a press adds to all; null if it adds one to itself.</param>
/// <param name="onlyDifferences">It is also solved when all stand the same number of steps beside the goal.</param>
public sealed class Counters(int[] start, int[] goal, int steps, int[][]? links = null, bool onlyDifferences = false) : IRules<Numbers, int>
{
    public Numbers Start { get; } = new([.. start]);

    public IEnumerable<int> Moves(Numbers state) => Enumerable.Range(0, state.Count);

    public Numbers Apply(Numbers state, int move) =>
        new([.. state.Select((value, i) => (value + (links == null ? i == move ? 1 : 0 : links[move][i]) + steps) % steps)]);

    /// <summary>Parts that do not hinder each other are put right one by one.</summary>
    public List<int>? Way(Numbers from) => links != null || onlyDifferences ? Search.Way(this, from)
        : [.. goal.SelectMany((value, i) => Enumerable.Repeat(i, (value - from[i] + steps) % steps))];

    public bool Solved(Numbers state)
    {
        int beside = onlyDifferences ? state[0] - goal[0] : 0;
        return !state.Where((value, i) => (value - goal[i] - beside + 2 * steps) % steps != 0).Any();
    }
}
