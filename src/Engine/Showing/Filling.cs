using System.Runtime.InteropServices;
using Art;
using SkiaSharp;

namespace Engine;

/// <summary>Knows where a picture isn't empty, so that nothing is drawn elsewhere:
/// a frame has an empty middle, and a few buttons leave most of their picture free.</summary>
sealed class Filling(Frame picture)
{
    const int Cell = 32, LeastGap = 3; // a smaller gap isn't worth an area of its own

    readonly int columns = (picture.Width + Cell - 1) / Cell, rows = (picture.Height + Cell - 1) / Cell;
    readonly HashSet<(int Column, int Row)> cells = [];

    /// <summary>Areas that don't overlap.</summary>
    public SKRectI[] Areas { get; private set; } = [];

    public void Update(SKRectI changed)
    {
        bool isOther = false;
        for (int row = changed.Top / Cell; row * Cell < changed.Bottom; row++)
            for (int column = changed.Left / Cell; column * Cell < changed.Right; column++)
                isOther |= IsFilled(column, row) ? cells.Add((column, row)) : cells.Remove((column, row));
        if (isOther) Areas = [.. Join()];
    }

    // Looks one pixel further on each side, because a zoomed picture blends neighbouring pixels.
    bool IsFilled(int column, int row)
    {
        var area = SKRectI.Inflate(SKRectI.Create(column * Cell, row * Cell, Cell, Cell), 1, 1).Common(picture.Area);
        for (int y = area.Top; y < area.Bottom; y++)
            if (MemoryMarshal.Cast<byte, uint>(picture.Row(y, area.Left, area.Width)).ContainsAnyExcept(0u)) return true;
        return false;
    }

    /// <summary>Joins rows that are filled in the same places.</summary>
    IEnumerable<SKRectI> Join()
    {
        List<(int Start, int End)> open = [];
        int top = 0;
        for (int row = 0; row <= rows; row++)
        {
            var now = row < rows ? Runs(row) : [];
            if (now.SequenceEqual(open)) continue;
            foreach (var (start, end) in open) yield return new SKRectI(start * Cell, top * Cell, end * Cell, row * Cell).Common(picture.Area);
            (open, top) = (now, row);
        }
    }

    List<(int Start, int End)> Runs(int row)
    {
        List<(int Start, int End)> runs = [];
        for (int column = 0; column < columns; column++)
        {
            if (!cells.Contains((column, row))) continue;
            if (runs.Count > 0 && column - runs[^1].End < LeastGap) runs[^1] = (runs[^1].Start, column + 1);
            else runs.Add((column, column + 1));
        }
        return runs;
    }
}
