namespace Latchlight;

/// <summary>A grid full of pieces whose rows and columns shift by one. A piece that leaves on one side comes back on the other.</summary>
/// <param name="start">The place of each piece, numbered row by row from the top left.</param>
/// <param name="oneWay">Rows shift only to the left, columns only down.</param>
public class Rows(int columns, int rows, int[] start, int[] goal, int[]? kinds = null, bool oneWay = false)
    : Turntables(start, goal, Tables(columns, rows, oneWay), kinds)
{
    public int Columns => columns;

    /// <summary>The move that shifts the row or column of a place to that side, or -1 if it can't go that way.
    /// Rows are numbered first, each to the right and to the left. Then come the columns, each down and up.</summary>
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
