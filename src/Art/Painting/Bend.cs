using System.Numerics;
using SkiaSharp;

namespace Art;

/// <summary>A line that the game draws: a group with <c>bend="straight"</c>, <c>"round"</c> or <c>"hang"</c>.
/// All paths in it follow the points from the game, in their own colours and widths.</summary>
static class Bend
{
    public const string Name = "bend";

    /// <summary>Copies an element so that its paths follow another line.</summary>
    public static SvgElement Along(SvgElement element, Outline way) => new(element.Name,
        element.Name == "path" ? [.. element.Attributes.Where(attribute => attribute.Name != "d"), ("d", way)] : element.Attributes,
        element.Children.ConvertAll(child => Along(child, way)), element.Source);

    /// <param name="kind">How the line runs from point to point.</param>
    public static SKPath Path(IReadOnlyList<Vector2> points, string kind)
    {
        using var path = new SKPathBuilder();
        if (points.Count > 1) path.MoveTo(points[0].X, points[0].Y);
        for (int i = 1; i < points.Count; i++)
        {
            Vector2 from = points[i - 1], to = points[i];
            switch (kind)
            {
                case "straight": path.LineTo(to.X, to.Y); break;
                case "hang":
                    const float Slack = .35f;
                    float low = Slack * MathF.Abs(to.X - from.X); // a rope that hangs straight down is taut
                    path.CubicTo(from.X + (to.X - from.X) * .25f, from.Y + low, to.X - (to.X - from.X) * .25f, to.Y + low, to.X, to.Y);
                    break;
                case "round":
                    Vector2 start = from + (to - points[Math.Max(i - 2, 0)]) / 6, end = to - (points[Math.Min(i + 1, points.Count - 1)] - from) / 6;
                    path.CubicTo(start.X, start.Y, end.X, end.Y, to.X, to.Y);
                    break;
                default: throw new Mistake($"bend=\"{kind}\" is not known, only straight, round and hang.");
            }
        }
        return path.Detach();
    }
}
