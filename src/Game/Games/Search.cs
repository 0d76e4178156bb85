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
        if (stored != null)
        {
            var state = rules.Start;
            int wrong = stored.TakeWhile(move => rules.Moves(state).Contains(move) && (state = rules.Apply(state, move)) != null).Count();
            text.Append(wrong < stored.Count ? $"  its solution fails at move {wrong + 1}\n" : $"  its solution of {stored.Count} moves {(rules.Solved(state) ? "solves it" : "does NOT solve it")}\n");
        }

        var boards = new Boards<TState, TMove>(rules, rules.Start) { KeepsOrigins = true };
        var solved = new List<TState>();
        while (boards.Count < MostMeasured && boards.Next(out var state))
            if (rules.Solved(state)) solved.Add(state);
        bool isWhole = boards.IsDone;
        text.Append($"  {boards.Count}{(isWhole ? "" : " and more")} boards, {solved.Count} of them solved\n");
        if (solved.Count > 0)
        {
            var way = boards.WayTo(solved[0]);
            text.Append($"  shortest way: {way.Count} moves: {string.Join(", ", way)}\n");
            if (isWhole) text.Append($"  dead ends: {100 - 100L * boards.LeadingTo(solved).Count / boards.Count} % of the boards\n");
        }
        if ((solved.Count > 0 ? solved[0] : stored == null ? default : stored.Aggregate(rules.Start, rules.Apply)) is { } end && rules.Solved(end))
            foreach (var (far, start) in Starts(rules, end)) text.Append($"  a start {far} moves away: {start}\n");
        return text.ToString();
    }

    /// <summary>Boards farther and farther from a solved one. Only games whose moves can be taken back have them.</summary>
    static IEnumerable<(int Far, TState Start)> Starts<TState, TMove>(IRules<TState, TMove> rules, TState solved) where TState : notnull
    {
        var boards = new Boards<TState, TMove>(rules, solved);
        var byLength = new SortedDictionary<int, TState>();
        while (boards.Count < MostMeasured && boards.Next(out var state)) byLength[boards.Far(state)] = state;
        foreach (var (far, start) in byLength)
            if ((far % 5 == 0 || far == byLength.Keys.Max()) && far > 0 && BackTo(rules, start) is { } back) yield return (back, start);
    }

    static int? BackTo<TState, TMove>(IRules<TState, TMove> rules, TState from) where TState : notnull
    {
        var boards = new Boards<TState, TMove>(rules, from);
        while (boards.Count < MostMeasured && boards.Next(out var state))
            if (rules.Solved(state)) return boards.Far(state);
        return null;
    }

    /// <summary>All boards that were met, each with the move that led to it first.</summary>
    sealed class Boards<TState, TMove>(IRules<TState, TMove> rules, TState from) where TState : notnull
    {
        readonly Dictionary<TState, (TState Before, TMove Move, int Far)> met = new() { [from] = (from, default!, 0) };
        readonly Queue<TState> next = new([from]);
        readonly Dictionary<TState, List<TState>> origins = [];

        public bool KeepsOrigins { get; init; }
        public int Count => met.Count;
        public bool IsDone => next.Count == 0;
        public int Far(TState state) => met[state].Far;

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
                if (!KeepsOrigins) continue;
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

        /// <summary>All boards from which one of these can be reached.</summary>
        public HashSet<TState> LeadingTo(IEnumerable<TState> ends)
        {
            var found = new HashSet<TState>(ends);
            var open = new Stack<TState>(found);
            while (open.TryPop(out var state))
                foreach (var before in origins.GetValueOrDefault(state) ?? [])
                    if (found.Add(before)) open.Push(before);
            return found;
        }
    }
}
