using System.Numerics;

namespace Latchlight;

/// <summary>A figure drawn in one go from point to point. Every line must be drawn once, or every point visited once.</summary>
/// <param name="lines">For each line, its points in order.</param>
/// <param name="start">Where the pen is at the start. If null, it can begin anywhere.</param>
/// <param name="end">Where the pen must end, if that matters.</param>
/// <param name="oncePerPoint">The pen visits each point once, and doesn't need to follow every line.</param>
/// <param name="endWaits">Only with <paramref name="oncePerPoint"/>: the pen can't go to its end before it has visited all other points.</param>
/// <param name="oneWay">The number of one-way strokes. They come last, and lead only from their first point to the other.</param>
public class Strokes(int[][] lines, int? start = null, int? end = null, bool oncePerPoint = false, bool endWaits = false, int oneWay = 0)
    : Rules<Strokes.Pen, int>
{
    const int Nowhere = -1;

    readonly (int From, int To)[] strokes = [.. lines.SelectMany(line => line.Zip(line.Skip(1)))];
    readonly int points = lines.Max(line => line.Max()) + 1;

    /// <param name="Point">The point where the pen is, or -1.</param>
    /// <param name="Done">A bit for each stroke, or each point, that is done.</param>
    public readonly record struct Pen(int Point, long Done);

    public override Pen Start { get; } = start is { } first ? new(first, oncePerPoint ? 1L << first : 0) : new(Nowhere, 0);

    public override IEnumerable<int> Moves(Pen pen)
    {
        bool isEndShut = endWaits && BitOperations.PopCount((ulong)pen.Done) < points - 1;
        return Enumerable.Range(0, points).Where(point => (pen.Point == Nowhere || StrokeTo(pen, point) != Nowhere) && !(isEndShut && point == end));
    }

    public override Pen Apply(Pen pen, int point) =>
        new(point, pen.Done | (oncePerPoint ? 1L << point : pen.Point == Nowhere ? 0 : 1L << StrokeTo(pen, point)));

    public override bool Solved(Pen pen) => pen.Done == (1L << (oncePerPoint ? points : strokes.Length)) - 1 && (end ?? pen.Point) == pen.Point;

    /// <summary>The stroke that leads to a point and can still be drawn, or -1.</summary>
    int StrokeTo(Pen pen, int point)
    {
        for (int i = 0; i < strokes.Length; i++)
        {
            bool leadsThere = strokes[i] == (pen.Point, point) || strokes[i] == (point, pen.Point) && i < strokes.Length - oneWay;
            if (leadsThere && (pen.Done >> (oncePerPoint ? point : i) & 1) == 0) return i;
        }
        return Nowhere;
    }
}
