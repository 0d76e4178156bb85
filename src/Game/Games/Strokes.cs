using System.Numerics;

namespace Latchlight;

/// <summary>A figure drawn in one go, from point to point: each of its lines once, or each of its points.</summary>
/// <param name="lines">For each line the points on it, in their order.</param>
/// <param name="start">Where the pen stands at first. Without it, it begins anywhere.</param>
/// <param name="end">Where it must end, if that matters.</param>
/// <param name="oncePerPoint">The pen comes to each point once, and need not go along each line.</param>
/// <param name="endWaits">With once per point: it cannot come to its end before it was everywhere else.</param>
/// <param name="oneWay">How many strokes, the last ones, lead only from their first point to the other.</param>
public class Strokes(int[][] lines, int? start = null, int? end = null, bool oncePerPoint = false, bool endWaits = false, int oneWay = 0) : IRules<Strokes.Pen, int>
{
    const int Nowhere = -1;

    readonly (int From, int To)[] strokes = [.. lines.SelectMany(line => line.Zip(line.Skip(1)))];
    readonly int points = lines.Max(line => line.Max()) + 1;

    /// <param name="Point">Where the pen stands, or -1.</param>
    /// <param name="Done">A bit for each stroke, or point, that is done.</param>
    public readonly record struct Pen(int Point, long Done);

    public Pen Start { get; } = start is { } first ? new(first, oncePerPoint ? 1L << first : 0) : new(Nowhere, 0);

    public virtual IEnumerable<int> Moves(Pen pen) => Enumerable.Range(0, points).Where(point => (pen.Point == Nowhere || StrokeTo(pen, point) != Nowhere) && !(endWaits && point == end && BitOperations.PopCount((ulong)pen.Done) < points - 1));

    public Pen Apply(Pen pen, int point) =>
        new(point, pen.Done | (oncePerPoint ? 1L << point : pen.Point == Nowhere ? 0 : 1L << StrokeTo(pen, point)));

    public virtual bool Solved(Pen pen) => pen.Done == (1L << (oncePerPoint ? points : strokes.Length)) - 1 && (end ?? pen.Point) == pen.Point;

    int StrokeTo(Pen pen, int point) => Array.FindIndex(strokes, stroke =>
        (stroke == (pen.Point, point) || stroke == (point, pen.Point) && Array.IndexOf(strokes, stroke) < strokes.Length - oneWay) && (pen.Done >> (oncePerPoint ? point : Array.IndexOf(strokes, stroke)) & 1) == 0);
}
