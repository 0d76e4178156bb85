using System.Numerics;
using SkiaSharp;

namespace Art;

/// <summary>A layer at its current place in the picture of a stage.</summary>
sealed class PlacedLayer(Layer layer)
{
    IReadOnlyList<Vector2>? bent;

    public Layer Layer => layer;
    public Node Node => layer.Node;

    /// <summary>Where the layer appears in the picture. It is kept, because asking Skia again for all layers would take longer than a small change.</summary>
    public SKRectI? Place { get; set; }

    /// <summary>Paints a layer that has waited beyond the edge.</summary>
    public void Paint(float scale) => layer = layer with { Picture = layer.Waiting!.Draw(scale, mayWait: false)!, Waiting = null };

    /// <summary>The line that the game draws here, in units of the view.</summary>
    public SKPicture? Line { get; private set; }

    /// <returns>False if the line follows these points already.</returns>
    public bool Bend(IReadOnlyList<Vector2> points)
    {
        if (points == bent) return false;
        bent = points;
        Line?.Dispose();
        Line = layer.Bent!.Along(points);
        return true;
    }

    public float Blur { get; private set; }

    /// <summary>The layer out of focus.</summary>
    public Haze? Haze { get; private set; }

    public void Soften(float blur, float scale)
    {
        Haze?.Dispose();
        (Blur, Haze) = (blur, Haze.Of(layer.Picture, scale, blur * scale));
    }
}
