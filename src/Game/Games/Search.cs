using System.Text;

namespace Latchlight;

/// <summary>Looks at all boards that moves lead to, the nearest first.</summary>
public static class Search
{
    const int Most = 1_000_000, MostMeasured = 300_000, MostSoon = 1_000;

    [ThreadStatic] static bool isBrief;

    /// <summary>The shortest way to a solved board, or null if there is none.</summary>
    public static List<TMove>? Way<TState, TMove>(IRules<TState, TMove> rules, TState from) where TState : notnull
    {
        var boards = new Boards<TState, TMove>(rules, from);
        while (boards.Next() is { } board)
        {
            if (board.IsSolved) return board.Way();
            if (isBrief && boards.Count > MostSoon) return null;
            if (boards.Count > Most) throw new InvalidOperationException($"After {Most} boards {rules.GetType().Name} is not solved: the game needs its Solution.");
        }
        return null;
    }

    /// <summary>What a search finds at once, else null: the player waits for it.</summary>
    public static T? Soon<T>(Func<T?> search) where T : class
    {
        isBrief = true;
        try
        {
            return search();
        }
        finally
        {
            isBrief = false;
        }
    }

    /// <summary>Moves that solve a board, where the boards are too many to be searched: looks for the nearest one on the known way from the start, and goes on along that. Null if none is near.</summary>
    public static List<TMove>? WayBack<TState, TMove>(IRules<TState, TMove> rules, TState from, TState start, IReadOnlyList<TMove> way) where TState : notnull
    {
        Dictionary<TState, int> known = new() { [start] = 0 }; // the boards on that way, and how many moves lead there
        foreach (var (i, move) in way.Index()) known[start = rules.Apply(start, move)] = i + 1;
        var boards = new Boards<TState, TMove>(rules, from);
        while (boards.Next() is { } board && boards.Count <= MostSoon)
            if (board.IsSolved) return board.Way();
            else if (known.TryGetValue(board.State, out int made)) return [.. board.Way(), .. way.Skip(made)];
        return null;
    }

    /// <summary>No way leads on from here, and that is seen at a glance.</summary>
    public static bool IsLost<TState, TMove>(IRules<TState, TMove> rules, TState from, int most) where TState : notnull
    {
        var boards = new Boards<TState, TMove>(rules, from);
        while (boards.Next() is { } board)
            if (board.IsSolved || boards.Count > most) return false;
        return true;
    }

    /// <summary>For the maker of a game: how hard its start is, and which others there are.</summary>
    /// <param name="start">As it is drawn, or as chance has dealt it.</param>
    public static string Measure<TState, TMove>(IRules<TState, TMove> rules, TState start, IReadOnlyList<TMove>? stored) where TState : notnull
    {
        var text = new StringBuilder();
        var (boards, solved) = All(rules, start);
        var shortest = solved.FirstOrDefault();
        if (shortest == null && stored == null && Soon(() => rules.Way(start)) is { } known) text.AppendLine($"  its rules know a way of {known.Count} moves");
        if (stored != null)
        {
            var state = start;
            int right = 0;
            for (; right < stored.Count && rules.Moves(state).Contains(stored[right]); right++) state = rules.Apply(state, stored[right]);
            if (right < stored.Count) text.AppendLine($"  WRONG: move {right + 1} of its solution cannot be made");
            else if (!rules.Solved(state)) text.AppendLine("  WRONG: its solution does not solve it");
            else
            {
                text.AppendLine($"  its solution has {stored.Count} moves");
                if (shortest == null) (boards, solved) = All(rules, state); // the start is too far for a search: from its end, then
            }
        }
        bool isWhole = boards.Next() == null;
        text.AppendLine($"  {boards.Count}{(isWhole ? "" : " and more")} boards, {solved.Count} of them solved");
        if (shortest?.Way() is { } way) text.AppendLine($"  the shortest way has {way.Count} moves: {string.Join(" ", way)}");

        var leading = Leading(solved);
        if (isWhole && solved.Count > 0) text.AppendLine($"  dead ends: {100 - 100L * leading.Count / boards.Count} % of the boards");
        foreach (var starts in leading.GroupBy(board => board.Far))
        {
            if (starts.Key == 0 || starts.Key % 5 != 0 && starts.Key != leading[^1].Far) continue;
            text.AppendLine($"  a start {starts.Key} moves away: {rules.Text(starts.Last().State)}");
            if (!isWhole) text.AppendLine($"    Solution = [{string.Join(", ", boards.Home(starts.Last()))}]"); // a search from there may take too long
        }
        return text.ToString();
    }

    static (Boards<TState, TMove> Boards, List<Board<TState, TMove>> Solved) All<TState, TMove>(IRules<TState, TMove> rules, TState from) where TState : notnull
    {
        var boards = new Boards<TState, TMove>(rules, from, goesOn: true);
        var solved = new List<Board<TState, TMove>>();
        while (boards.Count < MostMeasured && boards.Next() is { } board)
            if (board.IsSolved) solved.Add(board);
        return (boards, solved);
    }

    /// <summary>All boards from which one of these can be reached, the nearest first.</summary>
    static List<Board<TState, TMove>> Leading<TState, TMove>(List<Board<TState, TMove>> solved)
    {
        var found = new List<Board<TState, TMove>>(solved);
        foreach (var board in solved) board.Far = 0;
        for (int i = 0; i < found.Count; i++)
            foreach (var before in found[i].Origins.Where(before => before.Far < 0))
            {
                before.Far = found[i].Far + 1;
                found.Add(before);
            }
        return found;
    }

    /// <param name="Before">The board from which this one was met first, and by which move.</param>
    sealed record Board<TState, TMove>(TState State, bool IsSolved, Board<TState, TMove>? Before, TMove Move)
    {
        /// <summary>All from which a move leads here.</summary>
        public List<Board<TState, TMove>> Origins { get; } = [];

        /// <summary>Moves to a solved board, when that is known.</summary>
        public int Far { get; set; } = -1;

        public List<TMove> Way()
        {
            var way = new List<TMove>();
            for (var board = this; board.Before != null; board = board.Before) way.Add(board.Move);
            way.Reverse();
            return way;
        }
    }

    sealed class Boards<TState, TMove> where TState : notnull
    {
        readonly IRules<TState, TMove> rules;
        readonly bool goesOn;
        readonly Dictionary<TState, Board<TState, TMove>> met = [];
        readonly Queue<Board<TState, TMove>> next = new();

        /// <param name="goesOn">Also from a first board that is solved. Some rules know no move from there.</param>
        public Boards(IRules<TState, TMove> rules, TState from, bool goesOn = false)
        {
            (this.rules, this.goesOn) = (rules, goesOn);
            Meet(from, null, default!);
        }

        public int Count => met.Count;

        /// <summary>The next one, or null after the last. A solved board ends the game.</summary>
        public Board<TState, TMove>? Next()
        {
            if (!next.TryDequeue(out var board)) return null;
            if (board.IsSolved && !(goesOn && board.Before == null)) return board;
            foreach (var move in rules.Moves(board.State)) Meet(rules.Apply(board.State, move), board, move);
            return board;
        }

        /// <summary>From a board that leads to a solved one the shortest way there.</summary>
        public IEnumerable<TMove> Home(Board<TState, TMove> from)
        {
            for (var state = from.State; from.Far > 0;)
            {
                var (move, next) = rules.Moves(state).Select(move => (move, met.GetValueOrDefault(rules.Alike(rules.Apply(state, move))))).First(way => way.Item2?.Far == from.Far - 1);
                yield return move;
                (state, from) = (rules.Apply(state, move), next!);
            }
        }

        void Meet(TState state, Board<TState, TMove>? before, TMove move)
        {
            var alike = rules.Alike(state);
            if (!met.TryGetValue(alike, out var board))
            {
                met[alike] = board = new(state, rules.Solved(state), before, move);
                next.Enqueue(board);
            }
            if (before != null) board.Origins.Add(before);
        }
    }
}
