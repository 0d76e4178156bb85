using SkiaSharp;

namespace Engine;

/// <summary>The places of a picture that have to be drawn again. Those that lie together become one.</summary>
sealed class Patches : List<SKRectI>
{
    const double Waste = 1.2;

    public new void Add(SKRectI patch)
    {
        if (patch.IsEmpty) return;
        for (int i = 0; i < Count; i++)
        {
            var both = SKRectI.Union(this[i], patch);
            if (Size(both) > Waste * (Size(this[i]) + Size(patch))) continue;
            RemoveAt(i);
            Add(both);
            return;
        }
        base.Add(patch);
    }

    public bool Touch(SKRectI area)
    {
        foreach (var patch in this)
            if (patch.IntersectsWith(area)) return true;
        return false;
    }

    static double Size(SKRectI area) => (double)area.Width * area.Height;
}
