using System.Text;

namespace Latchlight;

/// <summary>Looks at all boards that moves lead to, the nearest first.</summary>
public static class Search
{
    const int Most = 1_000_000, MostMeasured = 300_000;

    /// <summary>The shortest way to a solved board, or null if there is none.</summary>
    public static List<TMove>? Way<TState, TMove>(IRules<TState, TMove> rules, TState from) where TState : notnull
    {
        var boards = new Boards<TState, TMove>(rules, from);
        while (boards.Next(out var state))
        {
            if (rules.Solved(state)) return boards.WayTo(state);
            if (boards.Count > Most) throw new InvalidOperationException($"After {Most} boards {rules.GetType().Name} is not solved: the game needs its Solution.");
        }
        return null;
    }

    /// <summary>No way leads on from here, and that is seen at a glance.</summary>
    public static bool IsLost<TState, TMove>(IRules<TState, TMove> rules, TState from, int most) where TState : notnull
    {
        var boards = new Boards<TState, TMove>(rules, from);
        while (boards.Next(out var state))
            if (rules.Solved(state) || boards.Count > most) return false;
        return true;
    }

    /// <summary>For the maker of a game: how hard its start is, and which others there are.</summary>
    public static string Measure<TState, TMove>(IRules<TState, TMove> rules, IReadOnlyList<TMove>? stored) where TState : notnull
    {
        var text = new StringBuilder();
        var boards = new Boards<TState, TMove>(rules, rules.Start, MostMeasured);
        var solved = boards.Solved;
        if (stored != null)
        {
            var state = rules.Start;
            int right = stored.TakeWhile(move =>
            {
                if (!rules.Moves(state).Contains(move)) return false;
                state = rules.Apply(state, move);
                return true;
            }).Count();
            bool isRight = right == stored.Count && rules.Solved(state);
            text.AppendLine(isRight ? $"  its solution has {stored.Count} moves" : right < stored.Count ? $"  WRONG: move {right + 1} of its solution cannot be made" : "  WRONG: its solution does not solve it");
            if (isRight && solved.Count == 0) solved = (boards = new(rules, state, MostMeasured)).Solved; // too far for a search: from its end, then
        }
        bool isWhole = boards.IsDone;
        text.AppendLine($"  {boards.Count}{(isWhole ? "" : " and more")} boards, {solved.Count} of them solved");
        if (solved.Count == 0) return text.ToString();

        var far = boards.To(solved);
        if (far.ContainsKey(rules.Start)) text.AppendLine($"  shortest way: {string.Join(" ", Way(rules, rules.Start)!)}");
        if (isWhole) text.AppendLine($"  dead ends: {100 - 100L * far.Count / boards.Count} % of the boards");
        int farthest = far.Values.Max();
        foreach (var starts in far.GroupBy(board => board.Value, board => board.Key).OrderBy(starts => starts.Key))
            if (starts.Key > 0 && starts.Key % 5 == 0 || starts.Key == farthest) text.AppendLine($"  a start {starts.Key} moves away: {starts.Last()}");
        return text.ToString();
    }

    /// <summary>All boards that were met, each with the move that led to it first.</summary>
    sealed class Boards<TState, TMove>(IRules<TState, TMove> rules, TState from) where TState : notnull
    {
        /// <summary>Goes through them at once, and keeps how they hang together.</summary>
        public Boards(IRules<TState, TMove> rules, TState from, int most) : this(rules, from)
        {
            origins = [];
            while (Count < most && Next(out var state))
                if (rules.Solved(state)) Solved.Add(state);
        }

        readonly Dictionary<TState, (TState Before, TMove Move, int Far)> met = new() { [from] = (from, default!, 0) };
        readonly Queue<TState> next = new([from]);
        readonly Dictionary<TState, List<TState>>? origins;

        public List<TState> Solved { get; } = [];
        public int Count => met.Count;
        public bool IsDone => next.Count == 0;

        /// <summary>The next one. What moves lead to from there comes later; a solved board ends the game, but for the first one.</summary>
        public bool Next(out TState state)
        {
            if (!next.TryDequeue(out state!)) return false;
            if (rules.Solved(state) && met[state].Far > 0) return true;
            int far = met[state].Far + 1;
            foreach (var move in rules.Moves(state))
            {
                var after = rules.Apply(state, move);
                if (met.TryAdd(after, (state, move, far))) next.Enqueue(after);
                if (origins == null) continue;
                if (!origins.TryGetValue(after, out var before)) origins[after] = before = [];
                before.Add(state);
            }
            return true;
        }

        public List<TMove> WayTo(TState state)
        {
            var way = new List<TMove>();
            for (; met[state].Far > 0; state = met[state].Before) way.Add(met[state].Move);
            way.Reverse();
            return way;
        }

        /// <summary>All boards from which one of these can be reached, and how far it is.</summary>
        public Dictionary<TState, int> To(List<TState> ends)
        {
            var far = ends.ToDictionary(end => end, _ => 0);
            var open = new Queue<TState>(ends);
            while (open.TryDequeue(out var state))
                foreach (var before in origins!.GetValueOrDefault(state) ?? [])
                    if (far.TryAdd(before, far[state] + 1)) open.Enqueue(before);
            return far;
        }
    }
}
