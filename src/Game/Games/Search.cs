using System.Text;

namespace Latchlight;

/// <summary>Searches all boards that moves can reach, nearest first.</summary>
public static class Search
{
    const int Most = 1_000_000, MostMeasured = 300_000, MostBack = 30_000, MostSoon = 1_000;
    const int MovesAside = 8; // from each board of a solution, to boards that the solution doesn't show

    [ThreadStatic] static bool isBrief; // see Soon

    /// <summary>The shortest solution, or null if there is none. Throws if the search takes too long.</summary>
    public static List<TMove>? SolutionFrom<TState, TMove>(Rules<TState, TMove> rules, TState from) where TState : notnull
    {
        var boards = new Boards<TState, TMove>(rules, from);
        while (boards.Next() is { } board)
        {
            if (board.IsSolved) return board.MovesHere();
            if (isBrief && boards.Count > MostSoon) return null;
            if (boards.Count > Most) throw new TimeoutException($"{rules.GetType().Name} isn't solved after {Most} boards. Give the game its Solution");
        }
        return null;
    }

    /// <summary>Returns what a search finds quickly, or null, because the player is waiting for it.</summary>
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

    /// <summary>Solves a board when there are too many boards to search. It looks for the nearest board on the known solution, and continues along that.
    /// Returns null if none is near.</summary>
    public static List<TMove>? WayBack<TState, TMove>(Rules<TState, TMove> rules, TState from, TState start, IReadOnlyList<TMove> way) where TState : notnull
    {
        Dictionary<TState, int> known = new() { [start] = 0 }; // the boards along that solution, and how many moves lead to each
        foreach (var (i, move) in way.Index()) known[start = rules.Apply(start, move)] = i + 1;
        return Find(isExact: false) ?? Find(isExact: true); // with identical pieces, a board on that solution may look like one already met

        List<TMove>? Find(bool isExact)
        {
            var boards = new Boards<TState, TMove>(rules, from, isExact: isExact);
            while (boards.Next() is { } board && boards.Count <= (isBrief ? MostSoon : MostBack))
                if (board.IsSolved) return board.MovesHere();
                else if (known.TryGetValue(board.State, out int made)) return [.. board.MovesHere(), .. way.Skip(made)];
            return null;
        }
    }

    /// <summary>Says what is wrong with the solution that a game stores. Null if it is right.</summary>
    public static string? FaultIn<TState, TMove>(IReadOnlyList<TMove> solution, Rules<TState, TMove> rules, TState start) where TState : notnull
    {
        foreach (var (i, move) in solution.Index())
        {
            if (!rules.Moves(start).Contains(move)) return $"move {i + 1} of its Solution isn't possible";
            start = rules.Apply(start, move);
        }
        return rules.Solved(start) ? null : "its Solution doesn't solve it";
    }

    /// <summary>For developers: how many moves a solution has, and how many are possible on its boards and on others near them: "6 moves of 284".
    /// Laxer rules change one of the two numbers, even if the solution isn't the shortest.</summary>
    public static string Length<TState, TMove>(IReadOnlyList<TMove> solution, Rules<TState, TMove> rules, TState start) where TState : notnull
    {
        var chance = new Random(Seed: 1);
        int made = 0, possible = 0;
        for (; made < solution.Count && !rules.Solved(start); made++)
        {
            var near = start; // random moves lead on from here, the same ones each time
            for (int i = 0; i < MovesAside && !rules.Solved(near); i++)
            {
                TMove[] moves = [.. rules.Moves(near).OrderBy(move => $"{move}", StringComparer.Ordinal)];
                possible += moves.Length;
                if (moves.Length == 0) break;
                near = rules.Apply(near, moves[chance.Next(moves.Length)]);
            }
            start = rules.Apply(start, solution[made]);
        }
        return $"{made} moves of {possible}";
    }

    /// <summary>For developers: how hard the start is, and which other starts there are.</summary>
    /// <param name="start">The board as drawn, or as dealt at random.</param>
    public static string Measure<TState, TMove>(Rules<TState, TMove> rules, TState start, IReadOnlyList<TMove>? stored) where TState : notnull
    {
        var text = new StringBuilder();
        var (boards, solved) = All(rules, start);
        var shortest = solved.FirstOrDefault();
        if (shortest == null && stored == null && Soon(() => rules.SolutionFrom(start)) is { } known)
            text.AppendLine($"  its rules know a solution of {known.Count} moves");
        if (stored != null)
        {
            if (FaultIn(stored, rules, start) is { } fault) text.AppendLine($"  WRONG: {fault}");
            else
            {
                text.AppendLine($"  its solution has {stored.Count} moves");
                if (shortest == null) (boards, solved) = All(rules, stored.Aggregate(start, rules.Apply)); // the start is too far from the goal
            }
        }
        bool isWhole = boards.Next() == null;
        text.AppendLine($"  {boards.Count}{(isWhole ? "" : " and more")} boards, {solved.Count} solved");
        if (shortest?.MovesHere() is { } way) text.AppendLine($"  the shortest solution has {way.Count} moves: {string.Join(" ", way)}");

        var leading = Leading(solved);
        if (isWhole && solved.Count > 0) text.AppendLine($"  dead ends: {100 - 100L * leading.Count / boards.Count} % of the boards");
        foreach (var starts in leading.GroupBy(board => board.Far))
        {
            if (starts.Key == 0 || starts.Key % 5 != 0 && starts.Key != leading[^1].Far) continue;
            text.AppendLine($"  a start {starts.Key} moves from the goal: {rules.Text(starts.Last().State)}");
            if (!isWhole) text.AppendLine($"    Solution = [{string.Join(", ", boards.Home(starts.Last()))}]"); // a search from there may take too long
        }
        return text.ToString();
    }

    static (Boards<TState, TMove> Boards, List<Board<TState, TMove>> Solved) All<TState, TMove>(Rules<TState, TMove> rules, TState from) where TState : notnull
    {
        var boards = new Boards<TState, TMove>(rules, from, goesOn: true);
        var solved = new List<Board<TState, TMove>>();
        while (boards.Count < MostMeasured && boards.Next() is { } board)
            if (board.IsSolved) solved.Add(board);
        return (boards, solved);
    }

    /// <summary>All boards that can reach one of the solved boards, nearest first.</summary>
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

    /// <param name="Before">The board that first led to this one, with <c>Move</c>. Null for the board where the search began.</param>
    sealed record Board<TState, TMove>(TState State, bool IsSolved, Board<TState, TMove>? Before, TMove Move)
    {
        /// <summary>All boards from which a single move leads here.</summary>
        public List<Board<TState, TMove>> Origins { get; } = [];

        /// <summary>The number of moves to a solved board, or -1 while that isn't known.</summary>
        public int Far { get; set; } = -1;

        public List<TMove> MovesHere()
        {
            var way = new List<TMove>();
            for (var board = this; board.Before != null; board = board.Before) way.Add(board.Move);
            way.Reverse();
            return way;
        }
    }

    sealed class Boards<TState, TMove> where TState : notnull
    {
        readonly Rules<TState, TMove> rules;
        readonly bool goesOn, isExact;
        readonly Dictionary<TState, Board<TState, TMove>> met = [];
        readonly Queue<Board<TState, TMove>> next = new();

        /// <param name="goesOn">For a measurement: keeps the origins of each board, and goes on from the first board even if it is solved.
        /// Some rules have no moves there.</param>
        /// <param name="isExact">Tells boards apart that differ only in which of several identical pieces lies where.</param>
        public Boards(Rules<TState, TMove> rules, TState from, bool goesOn = false, bool isExact = false)
        {
            (this.rules, this.goesOn, this.isExact) = (rules, goesOn, isExact);
            Meet(from, null, default!);
        }

        public int Count => met.Count;

        /// <summary>The next board, or null after the last one. The search doesn't go on from a solved board.</summary>
        public Board<TState, TMove>? Next()
        {
            if (!next.TryDequeue(out var board)) return null;
            if (board.IsSolved && !(goesOn && board.Before == null)) return board;
            foreach (var move in rules.Moves(board.State)) Meet(rules.Apply(board.State, move), board, move);
            return board;
        }

        /// <summary>The shortest way to a solved board. Call this only for a board that can reach one.</summary>
        public IEnumerable<TMove> Home(Board<TState, TMove> from)
        {
            for (var state = from.State; from.Far > 0;)
            {
                var move = rules.Moves(state).First(move => After(state, move)?.Far == from.Far - 1);
                yield return move;
                (state, from) = (rules.Apply(state, move), After(state, move)!);
            }

            Board<TState, TMove>? After(TState state, TMove move) => met.GetValueOrDefault(rules.Alike(rules.Apply(state, move)));
        }

        void Meet(TState state, Board<TState, TMove>? before, TMove move)
        {
            var alike = isExact ? state : rules.Alike(state);
            if (!met.TryGetValue(alike, out var board))
            {
                met[alike] = board = new(state, rules.Solved(state), before, move);
                next.Enqueue(board);
            }
            if (before != null && goesOn) board.Origins.Add(before);
        }
    }
}
