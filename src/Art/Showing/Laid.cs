using System.Numerics;
using SkiaSharp;

namespace Art;

/// <summary>A layer as it lies in the picture of a stage now.</summary>
sealed class Laid(Layer layer)
{
    IReadOnlyList<Vector2>? bent;

    public Layer Layer => layer;
    public Node Node => layer.Node;

    /// <summary>Where it is seen in the picture. To ask Skia anew for all of them would take longer than a small change.</summary>
    public SKRectI? Place { get; set; }

    /// <summary>Drawn by the game, in units of the view.</summary>
    public SKPicture? Line { get; private set; }

    /// <returns>False if the line lies there already.</returns>
    public bool Bend(IReadOnlyList<Vector2> points)
    {
        if (points == bent) return false;
        bent = points;
        Line?.Dispose();
        Line = layer.Bent!.Along(points);
        return true;
    }

    public float Blur { get; private set; }

    /// <summary>What it looks like out of focus.</summary>
    public Haze? Haze { get; private set; }

    public void Soften(float blur, float scale)
    {
        Haze?.Dispose();
        (Blur, Haze) = (blur, Haze.Of(layer.Picture, scale, blur * scale));
    }
}
