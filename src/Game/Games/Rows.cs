namespace Latchlight;

/// <summary>A field full of pieces, whose rows and columns move on by one: what leaves at one end comes in again at the other.</summary>
/// <param name="start">The place of each piece, counted from the upper left row by row.</param>
/// <param name="oneWay">Rows go only to the left, columns only down.</param>
public class Rows(int columns, int rows, int[] start, int[] goal, int[]? kinds = null, bool oneWay = false) : Turntables(start, goal, Tables(columns, rows, oneWay), kinds)
{
    public int Columns => columns;

    /// <summary>The move that pushes the row, or column, of a place: the rows first, each to the right and to the left, then the columns, down and up. -1 if it does not go that way.</summary>
    public int MoveOf(int place, Side side) => side switch
    {
        Side.Left when oneWay => place / columns,
        Side.Down when oneWay => rows + place % columns,
        _ when oneWay => -1,
        Side.Right => place / columns * 2,
        Side.Left => place / columns * 2 + 1,
        Side.Down => (rows + place % columns) * 2,
        _ => (rows + place % columns) * 2 + 1,
    };

    static int[][] Tables(int columns, int rows, bool oneWay) => oneWay
        ? [.. Sites.Grid(columns, rows).Select((line, i) => i < rows ? line.Reverse().ToArray() : line)]
        : [.. Sites.Grid(columns, rows).SelectMany<int[], int[]>(line => [line, [.. line.Reverse()]])];
}
