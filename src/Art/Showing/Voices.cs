using System.Numerics;
using SkiaSharp;

namespace Art;

/// <summary>What is seen at a place.</summary>
/// <param name="Voice">The sound that it answers a press with; empty if it is silent.</param>
/// <param name="Looks">An eye: whoever has eyes should answer.</param>
/// <param name="ToRoom">From the view, as drawn, to the same place in the room; null if it does not belong to what is seen of the room from near.</param>
public readonly record struct Seen(string Voice, bool Looks, Matrix3x2? ToRoom = null)
{
    /// <summary>The things that it belongs to, in the view or in what is seen of the room: the outermost first, and last its own shape.</summary>
    internal SvgElement[] Things { get; init; } = [];

    /// <summary>The part that shows the room from near; null elsewhere.</summary>
    internal Markup? Near { get; init; }

    /// <summary>The parts that it belongs to, the outermost first. From near, only that one may come from the library: its planks and tiles are no things.</summary>
    public string[] Parts
    {
        get
        {
            var near = Near;
            return [.. Things.Where(thing => !thing.Source.IsPlain).Where((thing, i) => i == 0 || near == null || thing.Source.IsBeside(near)).Select(thing => thing.Source.Name)];
        }
    }
}

/// <summary>How what is drawn answers a press: a part or group says <c>voice="owl"</c>, and all that is drawn in it answers so.</summary>
sealed class Voices(Drawing drawing)
{
    const float Solid = .5f; // through what is clearer one sees what lies behind, unless it says its own voice: a pane, the air in a wheel
    const float Thick = 8; // units of the view: a thinner line belongs to what lies behind it

    readonly Painter painter = new(drawing);

    /// <param name="around">What the element is drawn in.</param>
    /// <returns>Null where the element shows nothing.</returns>
    public Seen? At(SKPoint place, SvgElement element, SKMatrix matrix, Style style, float opacity, Seen around)
    {
        opacity *= element.Number("opacity", 1);
        if (element.IsHidden || element.IsDefinition || opacity < Solid && element["voice"] == null || element.Blend != BlendMode.Normal || element["filter"] != null) return null;
        style = style.With(element);
        (matrix, var cutout) = painter.Frame(element, matrix);
        if (cutout?.Contains(place.X, place.Y) == false) return null;
        around = Within(element, around);
        switch (element.Name)
        {
            case "g" or "svg":
                for (int i = element.Children.Count - 1; i >= 0; i--)
                    if (At(place, element.Children[i], matrix, style, opacity, around) is { } found) return found;
                return null;
            case "use": return At(place, drawing.Definition(element["href"] ?? ""), matrix, style, opacity, around);
            case "text" or "image" or "": return null; // what is written stands on something
            default: return Covers(place, element, matrix, style, opacity) ? around with { Things = [.. around.Things, element] } : null;
        }
    }

    bool Covers(SKPoint place, SvgElement element, SKMatrix matrix, Style style, float opacity)
    {
        bool isFilled = element["voice"] != null || IsSolid(style.Fill, style.FillOpacity * opacity);
        bool isLine = style.StrokeWidth * matrix.MapRadius(1) >= Thick && IsSolid(style.Stroke, style.StrokeOpacity * opacity);
        if (!isFilled && !isLine || !matrix.TryInvert(out var inverse)) return false;
        var (shape, at) = (new Shape(element, style.EvenOdd), inverse.MapPoint(place));
        return isFilled && shape.Covers(at) || isLine && shape.LineCovers(at, style);
    }

    public static Seen Within(SvgElement element, Seen around)
    {
        if (Nearness.Of(element) is { } toRoom) around = around with { Things = [], ToRoom = toRoom, Near = element.Source };
        else if (IsThing(element)) around = around with { Things = [.. around.Things, element] };
        return around with { Voice = element["voice"]?.ToString() ?? around.Voice, Looks = around.Looks || IsEye(element) };
    }

    /// <summary>A part, or a group with a name, a place or a voice of its own. The parts <c>things1</c>, <c>things2</c> … gather what stands in a room: each piece is a thing of its own.</summary>
    static bool IsThing(SvgElement element) => element.Source.IsPlain ? (element["id"] ?? element["transform"] ?? element["voice"]) != null : !element.Source.Name.StartsWith("things");

    /// <summary>Where eyes are, in the view as drawn.</summary>
    public IEnumerable<SKPoint> Eyes(SvgElement element, SKMatrix matrix)
    {
        if (element.IsHidden || element.IsDefinition || element.Name != "g") return [];
        matrix = painter.Frame(element, matrix).Matrix;
        return IsEye(element) ? [matrix.MapPoint(0, 0)] : element.Children.SelectMany(child => Eyes(child, matrix));
    }

    static bool IsEye(SvgElement element) => element.Source.Name == "cheye";

    bool IsSolid(Value colour, float opacity)
    {
        if (colour.Text == "none" || opacity < Solid) return false;
        if (colour.Text?.StartsWith("url(") != true) return true;
        var filling = drawing.Definition(colour);
        return filling.Name != "pattern" && filling.Children.TrueForAll(stop => stop.Number("stop-opacity", 1) >= Solid);
    }
}
