namespace Latchlight;

/// <summary>Flat shapes that must all fit on a board of fields, in any arrangement. The state holds the field under the first part of each shape.</summary>
/// <param name="fields">The kind of each field, row by row.</param>
/// <param name="cells">For each shape, the fields that it covers in one of the solutions, its first part first.
/// A shape fits only on fields of the same kinds.</param>
public sealed class Packing(int columns, int[] fields, int[][] cells) : Rules<Numbers, (int Piece, int Place)>
{
    const int Beside = PlacingGame.Tray;

    public int Columns => columns;
    public int Rows => fields.Length / columns;

    public override Numbers Start { get; } = new([.. cells.Select(_ => Beside)]);

    /// <summary>The fields that a shape covers, with -1 for each one off the board.</summary>
    public IEnumerable<int> Covered(int piece, int place) => cells[piece].Select(cell =>
    {
        int x = place % columns + cell % columns - cells[piece][0] % columns, y = place / columns + cell / columns - cells[piece][0] / columns;
        return x >= 0 && x < columns && y >= 0 && y < Rows ? x + y * columns : -1;
    });

    public bool Fits(Numbers state, int piece, int place)
    {
        var others = state.Index().Where(other => other.Index != piece && other.Item != Beside);
        var taken = others.SelectMany(other => Covered(other.Index, other.Item)).ToHashSet();
        return Covered(piece, place).Zip(cells[piece]).All(field => IsFree(field.First) && fields[field.First] == fields[field.Second]);

        bool IsFree(int field) => field >= 0 && !taken.Contains(field);
    }

    public override IEnumerable<(int Piece, int Place)> Moves(Numbers state) =>
        from piece in Enumerable.Range(0, cells.Length)
        from place in Enumerable.Range(Beside, fields.Length + 1)
        where place == Beside || Fits(state, piece, place)
        select (piece, place);

    public override Numbers Apply(Numbers state, (int Piece, int Place) move) => state.With(move);

    public override bool Solved(Numbers state) => state.IndexOf(Beside) < 0;

    /// <summary>Takes the wrong shapes off the board, then puts each where it belongs.</summary>
    public override List<(int Piece, int Place)> SolutionFrom(Numbers from)
    {
        int[] wrong = [.. Enumerable.Range(0, cells.Length).Where(piece => from[piece] != cells[piece][0])];
        return [.. wrong.Where(piece => from[piece] != Beside).Select(piece => (piece, Beside)), .. wrong.Select(piece => (piece, cells[piece][0]))];
    }
}
