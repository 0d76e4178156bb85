using System.Numerics;
using SkiaSharp;

namespace Art;

public static class Areas
{
    /// <summary>The area that both cover. Skia would also return the edge between areas that only touch, and not call it empty.</summary>
    public static SKRectI Common(this SKRectI area, SKRectI other)
    {
        var both = SKRectI.Intersect(area, other);
        return both.Width > 0 && both.Height > 0 ? both : SKRectI.Empty;
    }

    /// <summary>The smallest area that holds both. Skia would include the place of an empty one, too.</summary>
    public static SKRectI With(this SKRectI area, SKRectI other) => area.IsEmpty ? other : other.IsEmpty ? area : SKRectI.Union(area, other);

    /// <summary>Places spread evenly over the area, to look at or to press: so many columns, and as many rows.</summary>
    public static IEnumerable<Vector2> Grid(this SKRect area, int columns)
    {
        float across = area.Width / columns, down = area.Height / columns;
        for (int x = 0; x < columns; x++)
            for (int y = 0; y < columns; y++) yield return new(area.Left + (x + .5f) * across, area.Top + (y + .5f) * down);
    }
}
