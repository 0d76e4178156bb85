/// <summary>A square board that its pieces must fill.
/// The state holds the field of each piece, then how many quarters each piece is turned to the left.</summary>
/// <remarks>Each field has four quarters, because half a field covers two of them.
/// The place of a piece is the field of its pivot, around which it turns.</remarks>
/// <param name="layers">How often each quarter must be covered.</param>
/// <param name="pieces">The pieces as they lie on the full board, row by row, in the signs of <see cref="covers"/>.</param>
/// <param name="pivots">Column and row of the field that each piece turns around.</param>
/// <param name="start">The field of each piece at first.</param>
/// <param name="fixedOne">The piece that never leaves the board, or -1 if all can.</param>
sealed class TangramTable(int size, int layers, string[] pieces, (int X, int Y)[] pivots,
    int[] start, int[] turned, int[] goal, int fixedOne = TangramTable.Beside) : Rules<Numbers, (int Piece, int Place)>
{
    public const int Beside = PlacingGame.Tray, Turns = 4;

    public int Size => size;
    public int FixedOne => fixedOne;

    // For each sign, how often it covers a field at the top, right, bottom and left.
    static readonly Dictionary<char, int[]> covers = new()
    {
        ['■'] = [1, 1, 1, 1], ['◤'] = [1, 0, 0, 1], ['◥'] = [1, 1, 0, 0], ['◢'] = [0, 1, 1, 0], ['◣'] = [0, 0, 1, 1], ['1'] = [1, 1, 1, 1], ['2'] = [2, 2, 2, 2]
    };

    readonly (int X, int Y, int[] Quarters)[][] shapes = [.. pieces.Zip(pivots, ShapeOf)];

    static (int X, int Y, int[] Quarters)[] ShapeOf(string rows, (int X, int Y) pivot) =>
        [.. from row in rows.Split(' ').Index()
            from field in row.Item.Index()
            where covers.ContainsKey(field.Item)
            select (field.Index - pivot.X, row.Index - pivot.Y, covers[field.Item])];

    public int Pieces => pieces.Length;

    public override Numbers Start { get; } = new([.. start, .. turned]);

    /// <summary>The numbers of the quarters that a piece covers, or -1 for those beyond the board's edge.</summary>
    IEnumerable<int> Covered(Numbers state, int piece)
    {
        int place = state[piece], turns = state[Pieces + piece];
        foreach (var (right, down, quarters) in shapes[piece])
        {
            var (x, y) = turns switch { 0 => (right, down), 1 => (down, -right), 2 => (-right, -down), _ => (-down, right) };
            (x, y) = (x + place % size, y + place / size);
            for (int side = 0; side < Turns; side++)
                for (int layer = 0; layer < quarters[(side + turns) % Turns]; layer++)
                    yield return x >= 0 && x < size && y >= 0 && y < size ? (x + y * size) * Turns + side : Beside;
        }
    }

    /// <summary>True if there is room for the piece at this place, as it is turned now.</summary>
    public bool Fits(Numbers state, int piece, int place)
    {
        var left = new int[size * size * Turns];
        Array.Fill(left, layers);
        for (int other = 0; other < Pieces; other++)
            if (other != piece && state[other] != Beside)
                foreach (int quarter in Covered(state, other)) left[quarter]--;
        return Covered(state.With((piece, place)), piece).All(quarter => quarter != Beside && --left[quarter] >= 0);
    }

    public override IEnumerable<(int Piece, int Place)> Moves(Numbers state)
    {
        for (int piece = 0; piece < Pieces; piece++)
        {
            if (piece != fixedOne) yield return (piece, Beside);
            for (int place = 0; place < size * size; place++)
                if (Fits(state, piece, place)) yield return (piece, place);
            for (int turns = 0; turns < Turns; turns++) yield return (Pieces + piece, turns);
        }
    }

    /// <summary>A piece that no longer fits after its turn goes beside the board.</summary>
    public override Numbers Apply(Numbers state, (int Piece, int Place) move)
    {
        var after = state.With(move);
        int piece = move.Piece % Pieces;
        return after[piece] == Beside || Fits(after, piece, after[piece]) ? after : after.With((piece, Beside));
    }

    /// <summary>All pieces together cover exactly the whole board, so it is full when none is beside it.</summary>
    public override bool Solved(Numbers state) => size > 0 && !state.Take(Pieces).Contains(Beside);

    /// <summary>Takes the wrong pieces off the board, then turns each and puts it in place.</summary>
    public override List<(int Piece, int Place)> SolutionFrom(Numbers from)
    {
        int[] wrong = [.. Enumerable.Range(0, Pieces).Where(piece => !IsRight(piece)).OrderBy(piece => piece != fixedOne)];
        return
        [
            .. wrong.Where(piece => from[piece] != Beside && piece != fixedOne).Select(piece => (piece, Beside)),
            .. wrong.SelectMany(piece => ((int, int)[])[.. from[Pieces + piece] == 0 ? [] : ((int, int)[])[(Pieces + piece, 0)], (piece, goal[piece])])
        ];

        bool IsRight(int piece) => from[piece] == goal[piece] && from[Pieces + piece] == 0;
    }
}
