using System.Numerics;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Art;

/// <summary>What the player sees at a place.</summary>
/// <param name="Voice">The sound with which it answers a press. Empty if it is silent.</param>
/// <param name="Looks">True for an eye: anyone with eyes should answer.</param>
/// <param name="ToRoom">From the view, as drawn, to the same place in the room. Null if it isn't part of the room in a close-up.</param>
public readonly record struct Seen(string Voice, bool Looks, Matrix3x2? ToRoom = null)
{
    /// <summary>The objects that it belongs to, in the view or in the close-up of the room: the outermost first, its own shape last.</summary>
    internal SvgElement[] Things { get; init; } = [];

    /// <summary>The part that shows the room as a close-up. Null elsewhere.</summary>
    internal Markup? Near { get; init; }

    /// <summary>What moves when it moves. Null if there is nothing.</summary>
    internal Node? Node { get; init; }

    /// <summary>The parts that it belongs to, the outermost first.
    /// In a close-up, only the first may come from the library, because planks and tiles aren't objects.</summary>
    public string[] Parts
    {
        get
        {
            var near = Near;
            return
            [
                .. Things.Where(thing => !thing.Source.IsPlain)
                    .Where((thing, i) => i == 0 || near == null || thing.Source.IsBeside(near))
                    .Select(thing => thing.Source.Name),
            ];
        }
    }
}

/// <summary>Finds out how drawings answer a press. A part or group with <c>voice="owl"</c> gives this voice to everything in it.</summary>
sealed class Voices(Drawing drawing)
{
    const float Solid = .5f; // the player sees through anything fainter, unless it has a voice of its own: a pane, the air in a wheel
    const float Thick = 8; // units of the view; a press on a thinner line means what lies behind it

    /// <summary>What the content of a group may cover, in its own coordinates.</summary>
    /// <param name="Area">Null if there is nothing.</param>
    /// <param name="Widens">How much the group enlarges lines whose width comes from outside.</param>
    sealed record Extent(SKRect? Area, float Widens)
    {
        public SKRect? Around(in Style style) => Area is { } area ? SKRect.Inflate(area, style.StrokeWidth * Widens + 1, style.StrokeWidth * Widens + 1) : null;
    }

    static readonly ConditionalWeakTable<SvgElement, Extent> extents = [];

    readonly Painter painter = new(drawing);

    /// <param name="around">What surrounds the element.</param>
    /// <returns>Null if the element shows nothing there.</returns>
    public Seen? At(SKPoint place, SvgElement element, SKMatrix matrix, Style style, float opacity, Seen around)
    {
        opacity *= element.Number("opacity", 1);
        if (element.IsHidden || element.IsDefinition || element.Blend != BlendMode.Normal || element["filter"] != null) return null;
        if (opacity < Solid && element["voice"] == null) return null;
        style = style.With(element);
        (matrix, var cutout) = painter.Frame(element, matrix);
        if (cutout?.Contains(place.X, place.Y) == false) return null;
        around = Within(element, around);
        switch (element.Name)
        {
            case "g" or "svg":
                if (!Reaches(place, element, matrix, style)) return null;
                for (int i = element.Children.Count - 1; i >= 0; i--)
                    if (At(place, element.Children[i], matrix, style, opacity, around) is { } found) return found;
                return null;
            case "use": return At(place, drawing.Definition(element["href"] ?? ""), matrix, style, opacity, around);
            case "text" or "image" or "": return null; // a press on writing means what it is written on
            default: return Covers(place, element, matrix, style, opacity) ? around with { Things = [.. around.Things, element] } : null;
        }
    }

    /// <summary>The area outside of which an element shows nothing.</summary>
    /// <param name="matrix">From its surroundings to the view.</param>
    public SKRect Reach(SvgElement element, SKMatrix matrix, in Style style)
    {
        var around = new SvgElement("g", [], [element], element.Source);
        return ExtentOf(around).Around(style) is { } area ? matrix.MapRect(area) : SKRect.Empty;
    }

    // A place is outside of most groups, and looking into them would take a hundred times as long.
    bool Reaches(SKPoint place, SvgElement group, SKMatrix matrix, in Style style) =>
        extents.GetValue(group, ExtentOf).Around(style) is { } area && matrix.TryInvert(out var inverse) && area.Contains(inverse.MapPoint(place));

    Extent ExtentOf(SvgElement group)
    {
        SKRect? all = null;
        float widest = 0;
        foreach (var child in group.Children)
        {
            if (child.IsHidden || child.IsDefinition) continue;
            var (inside, widens) = child.Name switch
            {
                "g" or "svg" => extents.GetValue(child, ExtentOf),
                "use" => ExtentOf(new SvgElement("g", [], [drawing.Definition(child["href"] ?? "")], child.Source)),
                "text" or "image" or "" => new(null, 0),
                _ => new(new Shape(child, evenOdd: false).Reach, 1),
            };
            if (inside is not { } area) continue;
            float line = child.Number("stroke-width") * widens;
            area.Inflate(line, line);
            var matrix = child.Name == "svg" ? painter.Frame(child, SKMatrix.Identity).Matrix : SvgNumbers.ReadTransform(child["transform"]);
            area = matrix.MapRect(area);
            all = all is { } others ? SKRect.Union(others, area) : area;
            widest = Math.Max(widest, widens * Math.Max(Math.Abs(matrix.ScaleX) + Math.Abs(matrix.SkewX), Math.Abs(matrix.ScaleY) + Math.Abs(matrix.SkewY)));
        }
        return new(all, widest);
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

    /// <summary>True for a part, or for a group with a name, a place or a voice of its own.
    /// The parts <c>things1</c>, <c>things2</c> … only gather what is in a room: each piece is an object of its own.</summary>
    static bool IsThing(SvgElement element) => element.Source.IsPlain
        ? (element["id"] ?? element["transform"] ?? element["voice"]) != null
        : !element.Source.Name.StartsWith("things");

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
