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
}
