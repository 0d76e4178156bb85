/// <summary>A square board that its pieces must fill. Its state is the field of each piece, and after these how often each was turned to the left by a quarter.</summary>
/// <remarks>Each field has four quarters, for half a field covers two of them. A piece lies where its pivot is, and turns round it.</remarks>
/// <param name="layers">How often each quarter is covered in the end.</param>
/// <param name="pieces">As they lie in the full board, row by row, in the signs of <see cref="covers"/>.</param>
/// <param name="pivots">Column and row of the field round which each turns.</param>
/// <param name="start">The field of each at first.</param>
/// <param name="fixedOne">The piece that never leaves the board; -1 if all do.</param>
sealed class TangramTable(int size, int layers, string[] pieces, (int X, int Y)[] pivots, int[] start, int[] turned, int[] goal, int fixedOne = TangramTable.Beside) : IRules<Numbers, (int Piece, int Place)>
{
    public const int Beside = PlacingGame.Tray, Turns = 4;

    public int Size => size;
    public int FixedOne => fixedOne;

    // Above, right, below, left: how often a field is covered there.
    static readonly Dictionary<char, int[]> covers = new()
    {
        ['■'] = [1, 1, 1, 1], ['◤'] = [1, 0, 0, 1], ['◥'] = [1, 1, 0, 0], ['◢'] = [0, 1, 1, 0], ['◣'] = [0, 0, 1, 1], ['1'] = [1, 1, 1, 1], ['2'] = [2, 2, 2, 2]
    };

    readonly (int X, int Y, int[] Quarters)[][] shapes = [.. pieces.Zip(pivots, ShapeOf)];

    static (int X, int Y, int[] Quarters)[] ShapeOf(string rows, (int X, int Y) pivot) =>
        [.. from row in rows.Split(' ').Index() from field in row.Item.Index() where covers.ContainsKey(field.Item) select (field.Index - pivot.X, row.Index - pivot.Y, covers[field.Item])];

    public int Pieces => pieces.Length;

    public Numbers Start { get; } = new([.. start, .. turned]);

    /// <summary>Each quarter that a piece covers, by its number on the board; -1 for one beyond the edge.</summary>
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

    /// <summary>A piece would find room there, as it is turned now.</summary>
    public bool Fits(Numbers state, int piece, int place)
    {
        var left = new int[size * size * Turns];
        Array.Fill(left, layers);
        for (int other = 0; other < Pieces; other++)
            if (other != piece && state[other] != Beside)
                foreach (int quarter in Covered(state, other)) left[quarter]--;
        return Covered(state.With((piece, place)), piece).All(quarter => quarter != Beside && --left[quarter] >= 0);
    }

    public IEnumerable<(int Piece, int Place)> Moves(Numbers state)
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
    public Numbers Apply(Numbers state, (int Piece, int Place) move)
    {
        var after = state.With(move);
        int piece = move.Piece % Pieces;
        return after[piece] == Beside || Fits(after, piece, after[piece]) ? after : after.With((piece, Beside));
    }

    /// <summary>All of them together cover just the whole board.</summary>
    public bool Solved(Numbers state) => size > 0 && !state.Take(Pieces).Contains(Beside);

    /// <summary>What lies wrong is taken off, then each is turned and laid down.</summary>
    public List<(int Piece, int Place)> Way(Numbers from)
    {
        int[] wrong = [.. Enumerable.Range(0, Pieces).Where(piece => from[piece] != goal[piece] || from[Pieces + piece] != 0).OrderBy(piece => piece != fixedOne)];
        return
        [
            .. wrong.Where(piece => from[piece] != Beside && piece != fixedOne).Select(piece => (piece, Beside)),
            .. wrong.SelectMany(piece => ((int, int)[])[.. from[Pieces + piece] == 0 ? [] : ((int, int)[])[(Pieces + piece, 0)], (piece, goal[piece])])
        ];
    }
}
