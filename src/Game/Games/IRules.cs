namespace Latchlight;

/// <summary>The rules of a game without its picture. Play, skip, search and tests share them.</summary>
/// <typeparam name="TState">How the board stands. Equal boards are equal values.</typeparam>
public interface IRules<TState, TMove> where TState : notnull
{
    TState Start { get; }

    /// <summary>What can be done now.</summary>
    IEnumerable<TMove> Moves(TState state);

    TState Apply(TState state, TMove move);
    bool Solved(TState state);
}

public static class Search
{
    /// <summary>The shortest way to a solved board, or null if there is none.</summary>
    public static List<TMove>? Way<TState, TMove>(IRules<TState, TMove> rules, TState from) where TState : notnull
    {
        var cameFrom = new Dictionary<TState, (TState Before, TMove Move)>();
        var seen = new HashSet<TState> { from };
        var next = new Queue<TState>([from]);
        while (next.TryDequeue(out var state))
        {
            if (rules.Solved(state))
            {
                var way = new List<TMove>();
                for (; cameFrom.TryGetValue(state, out var step); state = step.Before) way.Add(step.Move);
                way.Reverse();
                return way;
            }
            foreach (var move in rules.Moves(state))
            {
                var after = rules.Apply(state, move);
                if (!seen.Add(after)) continue;
                cameFrom[after] = (state, move);
                next.Enqueue(after);
            }
        }
        return null;
    }
}
