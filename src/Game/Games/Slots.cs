namespace Latchlight;

/// <summary>A piece in each slot, known by the numbers of their slots: two of them change places.</summary>
public sealed class Slots(int[] start, int[] goal) : IRules<Numbers, (int One, int Other)>
{
    public Numbers Start { get; } = new([.. start]);
    public Numbers Goal { get; } = new([.. goal]);

    public IEnumerable<(int One, int Other)> Moves(Numbers state) =>
        from one in Enumerable.Range(0, state.Count)
        from other in Enumerable.Range(one + 1, state.Count - one - 1)
        select (one, other);

    public Numbers Apply(Numbers state, (int One, int Other) move) => state.With((move.One, state[move.Other]), (move.Other, state[move.One]));
    public bool Solved(Numbers state) => state.Equals(Goal);

    /// <summary>The shortest way: each move brings a piece home.</summary>
    public static IEnumerable<(int One, int Other)> Way(IEnumerable<int> from, IReadOnlyList<int> goal)
    {
        int[] now = [.. from];
        for (int i = 0; i < now.Length; i++)
        {
            if (now[i] == goal[i]) continue;
            int other = Array.IndexOf(now, goal[i]);
            yield return (i, other);
            (now[i], now[other]) = (now[other], now[i]);
        }
    }
}
