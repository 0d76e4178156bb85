using System.Numerics;
using Art;

namespace Latchlight;

/// <summary>The positions of a board's cells.
/// They come from the drawing: the board is a group with <c>cell="110"</c>, the size of a cell, and its 0,0 is the middle of the board.</summary>
/// <remarks>Cells are numbered row by row from the top left. Positions are in the coordinates of the pieces, whichever group contains those.</remarks>
public sealed class GameBoard
{
    const string Mark = "cell";

    readonly int columns, rows;
    readonly Vector2 size;
    readonly Matrix3x2 toPieces;

    /// <param name="piece">One of the pieces on the board. The board is the nearest group with a cell size, around the piece or beside it.</param>
    /// <exception cref="ArtException">The drawing has no such group.</exception>
    public GameBoard(SceneObject piece, int columns, int rows)
    {
        (this.columns, this.rows) = (columns, rows);
        var group = Near(piece.Parent)
            ?? throw new ArtException(piece.Panel.File, 1, $"{piece.Name} lies on a board, so its group needs {Mark}=\"…\", the size of a cell.");
        float[] sides = group.Numbers(Mark)!;
        size = new(sides[0], sides[^1]);
        toPieces = group.ToView * (Matrix3x2.Invert(piece.Parent?.ToView ?? Matrix3x2.Identity, out var back) ? back : Matrix3x2.Identity);

        SceneObject? Near(SceneObject? around) => around == null ? piece.Panel.Objects.FirstOrDefault(IsMarked)
            : IsMarked(around) ? around : around.Children.FirstOrDefault(IsMarked) ?? Near(around.Parent);

        static bool IsMarked(SceneObject thing) => thing.Says(Mark) != null;
    }

    /// <summary>The distance from one cell to the next.</summary>
    public float CellSize => Vector2.Distance(At(0, 0), At(1, 0));

    /// <summary>The middle of each cell.</summary>
    public IEnumerable<Vector2> Places => Enumerable.Range(0, columns * rows).Select(cell => this[cell]);

    /// <summary>The middle of a cell.</summary>
    public Vector2 this[int cell] => At(cell % columns, cell / columns);

    /// <summary>The position this many cells to the right of the first cell's middle, and down from it.</summary>
    public Vector2 At(float right, float down) => Vector2.Transform(size * new Vector2(right - (columns - 1) / 2f, down - (rows - 1) / 2f), toPieces);

    /// <summary>The reverse of <see cref="At"/>: how many cells a position is to the right of the first cell's middle, and down from it.
    /// It may be off the board.</summary>
    public Vector2 Count(Vector2 place) =>
        (Matrix3x2.Invert(toPieces, out var back) ? Vector2.Transform(place, back) : default) / size + new Vector2(columns - 1, rows - 1) / 2;

    /// <summary>The cell nearest to a position, or -1 if none is within reach.</summary>
    public int Nearest(Vector2 place, float reach = float.PositiveInfinity)
    {
        var (far, cell) = Places.Select((middle, cell) => (Vector2.Distance(middle, place), cell)).Min();
        return far < reach ? cell : -1;
    }
}
