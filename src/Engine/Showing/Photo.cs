using System.Numerics;
using Art;
using SkiaSharp;

namespace Engine;

/// <summary>A finished picture in the window. Nothing in it can be touched, and nothing is seen of it until it is there.</summary>
/// <param name="bring">Called when it is first needed. What takes long belongs on another thread.</param>
public sealed class Photo(SKSize size, Func<Task<SKImage>> bring) : Pane
{
    Task<SKImage>? coming;
    Task<(Frame Picture, SKRectI Solid)>? picture;
    (Frame Picture, SKRectI Solid)? last; // stays while another size is on its way
    int width;

    /// <summary>How far its corners are rounded, in units of the window.</summary>
    public float Corners { get; init; }

    public override SKRect Area => SKRect.Create(Position.X, Position.Y, size.Width, size.Height);

    internal override Placing Place => new(Zoom, Position + Offset + new Vector2(size.Width, size.Height) * (1 - Zoom) / 2);

    /// <summary>Nobody has asked for the photo yet.</summary>
    internal bool IsNew => picture == null;

    /// <summary>The part of its picture that hides what lies behind: all but the corners, if it has no holes.</summary>
    internal SKRectI Solid => last?.Solid ?? SKRectI.Empty;

    internal bool IsComing => picture is { IsCompleted: false };

    /// <summary>The photo, as large as it stands in the window; null while it is still coming.</summary>
    /// <param name="scale">Pixels for each unit of the window.</param>
    /// <param name="waits">Without a window there is no later.</param>
    internal Frame? At(float scale, bool waits)
    {
        int wanted = (int)MathF.Round(size.Width * scale);
        if (picture == null || width != wanted)
        {
            width = wanted;
            coming ??= bring();
            var next = picture = Task.Run(async () => Fit(await coming, scale)); // too slow for one picture of the window
            if (!waits) Clock.instance.When(this, () => next.IsCompleted, Change);
        }
        if (waits || picture.IsCompleted) last = picture.GetAwaiter().GetResult();
        return last?.Picture;
    }

    (Frame, SKRectI) Fit(SKImage image, float scale)
    {
        var fitted = new Frame((int)MathF.Round(size.Width * scale), (int)MathF.Round(size.Height * scale));
        using (var surface = fitted.Surface(fitted.Area))
        {
            using var outline = new SKRoundRect(fitted.Area, Corners * scale);
            if (Corners > 0) surface.Canvas.ClipRoundRect(outline, antialias: true);
            surface.Canvas.DrawImage(image, fitted.Area, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }
        int round = Corners > 0 ? (int)MathF.Ceiling(Corners * scale) + 1 : 0; // with a neighbour, since a zoomed picture takes a little from there
        var solid = new SKRectI(0, round, fitted.Width, fitted.Height - round);
        return (fitted, solid.Height > 0 && fitted.IsOpaque(solid) ? solid : SKRectI.Empty);
    }
}
