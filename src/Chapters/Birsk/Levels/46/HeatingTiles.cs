/// <summary>Four boards of four by four tiles, hot or cold, and the number of finished boards. Each board needs one more tap than the one before.</summary>
/// <param name="taps">The taps that created the boards. The same taps solve them.</param>
/// <param name="flames">The number of finished boards.</param>
sealed class HeatingTiles(int[] taps, int flames) : Rules<Numbers, int>
{
    public const int Boards = 4, Hot = 1, Flames = Tiles;
    const int Side = 4, Tiles = Side * Side;

    public override Numbers Start { get; } = Board(taps, flames);

    public override IEnumerable<int> Moves(Numbers board) => Enumerable.Range(0, Tiles);

    public override Numbers Apply(Numbers board, int tap)
    {
        var turned = board.With([.. Turned(tap).Select(tile => (tile, Hot - board[tile]))]);
        return turned.Take(Tiles).All(tile => tile == Hot) ? Board(taps, board[Flames] + 1) : turned;
    }

    public override bool Solved(Numbers board) => board[Flames] == Boards;

    /// <summary>A tile needs a tap if its row and column together have an odd number of cold tiles.</summary>
    public override List<int> SolutionFrom(Numbers from)
    {
        List<int> way = [];
        for (var board = from; !Solved(board); board = Apply(board, way[^1]))
            way.Add(Enumerable.Range(0, Tiles).First(tile => Turned(tile).Count(other => board[other] != Hot) % 2 == 1));
        return way;
    }

    /// <summary>The tiles that a tap turns over: the tile itself, its row and its column.</summary>
    public static IEnumerable<int> Turned(int tap) => Enumerable.Range(0, Tiles).Where(tile => tile % Side == tap % Side || tile / Side == tap / Side);

    public static int Distance(int one, int other) => Math.Abs(one % Side - other % Side) + Math.Abs(one / Side - other / Side);

    /// <summary>Random taps. The first two of a board never share a row or column, because the board would then be easier than the one before.</summary>
    public static int[] AnyTaps()
    {
        int[] taps = [.. Enumerable.Range(0, Tiles)];
        do QVTool.Random.Sort(taps);
        while (Enumerable.Range(1, Boards - 1).Any(board => Turned(taps[First(board)]).Contains(taps[First(board) + 1])));
        return taps;
    }

    static int First(int board) => board * (board + 1) / 2;

    static Numbers Board(int[] taps, int flames)
    {
        var turned = taps.Skip(First(flames)).Take(flames == Boards ? 0 : flames + 1).SelectMany(Turned).ToLookup(tile => tile);
        return new([.. Enumerable.Range(0, Tiles).Select(tile => turned[tile].Count() % 2 == 0 ? Hot : Hot - 1), flames]);
    }
}
