namespace Latchlight;

/// <summary>Pieces on sites that are joined by lines. A piece can move any distance along free lines, but never past another one.</summary>
/// <param name="lines">For each line, its sites in order.</param>
/// <param name="goal">The site of each piece on the solved board. Games with another goal override <see cref="Solved"/>.</param>
/// <param name="stops">The sites where a move can end, if not all of them.</param>
/// <param name="kinds">The kind of each piece, if some are identical. Identical pieces can stand in for each other in the goal.</param>
public class Sites(int[][] lines, int[] start, int[]? goal = null, int[]? stops = null, int[]? kinds = null) : Rules<Numbers, (int Piece, int Site)>
{
    const int None = -1;

    readonly int[][] neighbours = NeighboursIn(lines);

    public int Count => neighbours.Length;

    /// <summary>The lines of a rectangular grid. Its sites are numbered row by row from the top left.</summary>
    public static int[][] Grid(int columns, int rows) =>
        [.. Enumerable.Range(0, rows).Select(y => Enumerable.Range(0, columns).Select(x => y * columns + x).ToArray()),
            .. Enumerable.Range(0, columns).Select(x => Enumerable.Range(0, rows).Select(y => y * columns + x).ToArray())];

    public override Numbers Start { get; } = new([.. start]);

    /// <summary>The number of pieces. The rest of the state, such as which gates are open, comes after them.</summary>
    protected internal int Pieces => start.Length;

    /// <summary>True if a piece can go from a site to its neighbour now. Override this for gates.</summary>
    protected virtual bool CanPass(Numbers state, int piece, int from, int to) => true;

    public override IEnumerable<(int Piece, int Site)> Moves(Numbers state)
    {
        for (int piece = 0; piece < Pieces; piece++)
        {
            int[] ways = WaysOf(state, piece);
            foreach (int site in stops ?? Enumerable.Range(0, ways.Length))
                if (ways[site] != None && state.IndexOf(site) < 0) yield return (piece, site);
        }
    }

    /// <summary>Makes moves out of the numbers of the pieces, beginning at the start. Each piece must have only one site to go to.</summary>
    public IEnumerable<(int Piece, int Site)> Slides(IEnumerable<int> pieces)
    {
        var now = Start;
        foreach (int piece in pieces)
        {
            var move = Moves(now).Single(move => move.Piece == piece);
            yield return move;
            now = Apply(now, move);
        }
    }

    /// <summary>The pieces that this one pushes along when it moves.</summary>
    public virtual IEnumerable<int> Pushed(Numbers state, int piece) => [];

    /// <summary>True if the site is free, or will be because the piece pushes away what is there.</summary>
    public bool CanEnter(Numbers state, int piece, int site) => state.IndexOf(site) is var other && (other < 0 || Pushed(state, piece).Contains(other));

    /// <summary>The sites on the piece's way, starting with its own. Null if it can't get there.</summary>
    public int[]? Route(Numbers state, int piece, int to) => CanEnter(state, piece, to) ? Approach(state, piece, to) : null;

    /// <summary>The same way, but the last site may be occupied. The piece then stops in front of the other one.</summary>
    public int[]? Approach(Numbers state, int piece, int to)
    {
        int[] ways = WaysOf(state, piece);
        if (ways[to] == None) return null;
        var route = new List<int> { to };
        while (route[^1] != state[piece]) route.Add(ways[route[^1]]);
        route.Reverse();
        return [.. route];
    }

    static int[][] NeighboursIn(int[][] lines)
    {
        var pairs = lines.SelectMany(line => line.Zip(line.Skip(1)).Concat(line.Skip(1).Zip(line))).ToLookup(pair => pair.First, pair => pair.Second);
        return [.. Enumerable.Range(0, lines.Max(line => line.Max()) + 1).Select(site => pairs[site].ToArray())];
    }

    protected IReadOnlyList<int> NeighboursOf(int site) => neighbours[site];

    /// <summary>For each site, the one before it on the piece's way there.</summary>
    int[] WaysOf(Numbers state, int piece)
    {
        int[] ways = new int[Count], next = new int[Count];
        Array.Fill(ways, None);
        next[0] = state[piece];
        for (int i = 0, found = 1; i < found; i++)
            foreach (int other in neighbours[next[i]])
            {
                if (ways[other] != None || other == state[piece] || !CanPass(state, piece, next[i], other)) continue;
                ways[other] = next[i];
                if (state.IndexOf(other) < 0) next[found++] = other;
            }
        return ways;
    }

    public override Numbers Apply(Numbers state, (int Piece, int Site) move) => state.With((move.Piece, move.Site));
    public override Numbers Alike(Numbers state) => state.Alike(kinds);

    public override bool Solved(Numbers state) => goal != null && state.AreAt(goal, kinds);
    public override IEnumerable<Numbers> Goals => goal != null ? [new(goal)] : [];
}
