using SkiaSharp;

namespace Art;

public static class Areas
{
    /// <summary>What both cover. Skia would also return the edge between areas that only touch, and call it not empty.</summary>
    public static SKRectI Common(this SKRectI area, SKRectI other)
    {
        var both = SKRectI.Intersect(area, other);
        return both.Width > 0 && both.Height > 0 ? both : SKRectI.Empty;
    }

    /// <summary>The smallest area round both. Skia would count the place of an empty one, too.</summary>
    public static SKRectI With(this SKRectI area, SKRectI other) => area.IsEmpty ? other : other.IsEmpty ? area : SKRectI.Union(area, other);
}
