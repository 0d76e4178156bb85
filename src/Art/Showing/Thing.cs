using System.Numerics;
using SkiaSharp;

namespace Art;

/// <summary>An object that the player sees in a view, as the view stands now.</summary>
public sealed class Thing
{
    readonly Predicate<Vector2> isAt;

    internal Thing(SvgElement element, SKRect area, Predicate<Vector2> isAt) => (Element, Area, this.isAt) = (element, area, isAt);

    internal SvgElement Element { get; }

    public SKRect Area { get; }

    /// <summary>True if the player sees it at this place, and nothing in front of it.</summary>
    public bool IsAt(Vector2 place) => isAt(place);
}
