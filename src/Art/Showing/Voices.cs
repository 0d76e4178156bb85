using System.Numerics;
using SkiaSharp;

namespace Art;

/// <summary>How what is drawn answers a press: a part or group says <c>voice="owl"</c>, and all that is drawn in it answers so.</summary>
sealed class Voices(Drawing drawing)
{
    const float Solid = .5f; // through what is clearer one sees what lies behind

    readonly Painter painter = new(drawing);

    /// <param name="around">The voice of what the element is drawn in.</param>
    /// <returns>Null where the element shows nothing; empty where it is silent.</returns>
    public string? At(SKPoint place, SvgElement element, SKMatrix matrix, Look look, float opacity, string around)
    {
        opacity *= element.Number("opacity", 1);
        if (element.IsHidden || element.IsDefinition || opacity < Solid || element.Blend != BlendMode.Normal || element["filter"] != null) return null;
        look = look.With(element);
        (matrix, var window) = painter.Frame(element, matrix);
        if (window?.Contains(place.X, place.Y) == false) return null;
        around = VoiceOf(element) ?? around;
        switch (element.Name)
        {
            case "g" or "svg":
                for (int i = element.Children.Count - 1; i >= 0; i--)
                    if (At(place, element.Children[i], matrix, look, opacity, around) is { } found) return found;
                return null;
            case "use": return At(place, drawing.Definition(element["href"] ?? ""), matrix, look, opacity, around);
            case "text" or "image" or "": return null; // it stands on something
            default: return IsSolid(look, opacity) && matrix.TryInvert(out var inverse) && new Shape(element, look.EvenOdd).Covers(inverse.MapPoint(place)) ? around : null;
        }
    }

    public static string? VoiceOf(SvgElement element) => element["voice"]?.ToString();

    bool IsSolid(in Look look, float opacity)
    {
        if (look.Fill.Text == "none" || look.FillOpacity * opacity < Solid) return false;
        if (look.Fill.Text?.StartsWith("url(") != true) return true;
        var filling = drawing.Definition(look.Fill);
        return filling.Name != "pattern" && filling.Children.TrueForAll(stop => stop.Number("stop-opacity", 1) >= Solid);
    }
}
