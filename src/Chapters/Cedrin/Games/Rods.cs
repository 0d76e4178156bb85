/// <summary>Things stacked on rods. The top thing of a rod can go to any other rod that has room.
/// Some things belong in a certain place; the others can be anywhere.</summary>
/// <remarks>The state holds the place of each thing: its rod times <see cref="Room"/>, plus its level counted from 0.</remarks>
/// <param name="goal">The places where the first things belong. Only these count.</param>
/// <param name="count">The number of rods.</param>
/// <param name="room">How many things one rod holds.</param>
/// <param name="bySize">Things are numbered by size, and none may rest on a smaller one.</param>
sealed class Rods(int[] start, int[] goal, int count = 4, int room = 4, bool bySize = false) : Rules<Numbers, (int From, int To)>
{
    public int Room => room;
    public override Numbers Start { get; } = new([.. start]);

    /// <summary>The top thing of a rod, or -1 if the rod is empty.</summary>
    public int TopOf(Numbers state, int rod) => HeightOf(state, rod) is > 0 and var height ? state.IndexOf(rod * room + height - 1) : -1;

    int HeightOf(Numbers state, int rod) => state.Count(place => place / room == rod);

    public override IEnumerable<(int From, int To)> Moves(Numbers state) =>
        from one in Enumerable.Range(0, count)
        where HeightOf(state, one) > 0
        from other in Enumerable.Range(0, count)
        where other != one && HeightOf(state, other) < room && (!bySize || HeightOf(state, other) == 0 || TopOf(state, other) > TopOf(state, one))
        select (one, other);

    public override Numbers Apply(Numbers state, (int From, int To) move) => state.With((TopOf(state, move.From), move.To * room + HeightOf(state, move.To)));
    public bool IsRight(Numbers state, int thing) => state[thing] == goal[thing];
    public override bool Solved(Numbers state) => Enumerable.Range(0, goal.Length).All(thing => IsRight(state, thing));
    public override Numbers Alike(Numbers state) => new([.. state.Take(goal.Length), .. state.Skip(goal.Length).Order()]);
}
