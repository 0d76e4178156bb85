/// <summary>Hair curlers on rods with room for a few each. The top one of a rod goes to any other that has room. Some have a place of their own, the others lie anywhere.</summary>
/// <remarks>A state has the place of each curler: rod times <see cref="Room"/>, and the level from 0.</remarks>
/// <param name="goal">The place of the first ones, those that count.</param>
sealed class CurlerRods(int[] start, int[] goal) : IRules<Numbers, (int From, int To)>
{
    public const int Room = 4, Rods = 4;

    public Numbers Start { get; } = new([.. start]);

    /// <summary>What can be taken off a rod, or -1.</summary>
    public static int TopOf(Numbers state, int rod) => HeightOf(state, rod) is > 0 and var height ? state.IndexOf(rod * Room + height - 1) : -1;

    static int HeightOf(Numbers state, int rod) => state.Count(place => place / Room == rod);

    public IEnumerable<(int From, int To)> Moves(Numbers state) =>
        from one in Enumerable.Range(0, Rods)
        where HeightOf(state, one) > 0
        from other in Enumerable.Range(0, Rods)
        where other != one && HeightOf(state, other) < Room
        select (one, other);

    public Numbers Apply(Numbers state, (int From, int To) move) => state.With((TopOf(state, move.From), move.To * Room + HeightOf(state, move.To)));
    public bool IsRight(Numbers state, int curler) => state[curler] == goal[curler];
    public bool Solved(Numbers state) => Enumerable.Range(0, goal.Length).All(curler => IsRight(state, curler));
    public Numbers Alike(Numbers state) => new([.. state.Take(goal.Length), .. state.Skip(goal.Length).Order()]);
}
