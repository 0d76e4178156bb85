namespace Latchlight;

/// <summary>Pieces on sites that lines join. One goes along free lines as far as it likes; none passes another.</summary>
/// <param name="lines">For each line the sites on it, in their order.</param>
/// <param name="goal">The site of each piece when it is solved. Games that end in another way say so themselves.</param>
public class Sites(int[][] lines, int[] start, int[]? goal = null) : IRules<Numbers, (int Piece, int Site)>
{
    readonly ILookup<int, int> neighbours = lines.SelectMany(line => line.Zip(line.Skip(1)).Concat(line.Skip(1).Zip(line))).ToLookup(pair => pair.First, pair => pair.Second);

    public Numbers Start { get; } = new([.. start]);

    public IEnumerable<(int Piece, int Site)> Moves(Numbers state) =>
        from piece in Enumerable.Range(0, state.Count)
        from way in Ways(state, piece)
        where state.IndexOf(way[^1]) < 0
        select (piece, way[^1]);

    /// <summary>All ways that a piece can begin, each from site to site. The last site of a way may be taken: there it ends.</summary>
    public IEnumerable<int[]> Ways(Numbers state, int piece)
    {
        var next = new Queue<int[]>([[state[piece]]]);
        while (next.TryDequeue(out var way))
            foreach (int site in neighbours[way[^1]].Except(way))
            {
                int[] longer = [.. way, site];
                yield return longer;
                if (state.IndexOf(site) < 0) next.Enqueue(longer);
            }
    }

    public Numbers Apply(Numbers state, (int Piece, int Site) move) => state.With((move.Piece, move.Site));
    public virtual bool Solved(Numbers state) => state.SequenceEqual(goal ?? []);
}
