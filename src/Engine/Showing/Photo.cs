using System.Numerics;
using Art;
using SkiaSharp;

namespace Engine;

/// <summary>A finished picture in the window. Nothing in it can be touched, and nothing is seen of it until it is there.</summary>
public sealed class Photo(SKSize size, Task<SKImage> coming) : Pane
{
    Frame? picture;

    /// <summary>How far its corners are rounded, in units of the window.</summary>
    public float Corners { get; init; }

    public override SKRect Area => SKRect.Create(Position.X, Position.Y, size.Width, size.Height);

    internal override Placing Place => new(Zoom, Position + Offset + new Vector2(size.Width, size.Height) * (1 - Zoom) / 2);

    /// <summary>It, as large as it stands in the window; null while it is still coming.</summary>
    /// <param name="scale">Pixels for each unit of the window.</param>
    /// <param name="waits">Without a window there is no later.</param>
    internal Frame? At(float scale, bool waits)
    {
        if (!waits && !coming.IsCompleted) return null;
        int width = (int)MathF.Round(size.Width * scale), height = (int)MathF.Round(size.Height * scale);
        if (picture?.Width == width) return picture;
        picture = new Frame(width, height);
        using var surface = picture.Surface(picture.Area);
        if (Corners > 0)
        {
            using var round = new SKRoundRect(picture.Area, Corners * scale);
            surface.Canvas.ClipRoundRect(round, antialias: true);
        }
        surface.Canvas.DrawImage(coming.GetAwaiter().GetResult(), picture.Area, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return picture;
    }
}
