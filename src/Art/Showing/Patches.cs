using SkiaSharp;

namespace Art;

/// <summary>The areas of a picture that must be drawn again. Areas that are close together become one.</summary>
sealed class Patches : List<SKRectI>
{
    const double Waste = .2, // of their own pixels
        Step = 5000; // this many pixels take as long as starting on one more patch
    const int Most = 8;

    public new void Add(SKRectI patch)
    {
        if (patch.IsEmpty) return;
        int nearest = -1;
        double least = double.PositiveInfinity;
        for (int i = 0; i < Count; i++)
        {
            double own = Size(this[i]) + Size(patch), wasted = Size(SKRectI.Union(this[i], patch)) - own;
            if (Count < Most && wasted > Waste * own + Step || wasted >= least) continue;
            (nearest, least) = (i, wasted);
        }
        if (nearest < 0)
        {
            base.Add(patch);
            return;
        }
        var both = SKRectI.Union(this[nearest], patch);
        RemoveAt(nearest);
        Add(both);
    }

    public bool Touch(SKRectI area)
    {
        foreach (var patch in this)
            if (patch.IntersectsWith(area)) return true;
        return false;
    }

    static double Size(SKRectI area) => (double)area.Width * area.Height;
}
