using System.Numerics;
using Art;
using SkiaSharp;

namespace Engine;

/// <summary>A finished picture in the window. Nothing in it can be pressed, and it stays invisible until it is ready.</summary>
/// <param name="bring">Called when the picture is first needed. Work that takes long belongs on another thread.</param>
public sealed class Photo(SKSize size, Func<Task<SKImage>> bring) : Pane
{
    Task<SKImage>? coming;
    Task<(Frame Picture, SKRectI Solid)>? picture;
    (Frame Picture, SKRectI Solid)? last; // stays while another size is being made
    int width;

    /// <summary>How far its corners are rounded, in units of the window.</summary>
    public float Corners { get; init; }

    public override SKRect Area => SKRect.Create(Position.X, Position.Y, size.Width, size.Height);

    internal override Placing Place => new(Zoom, Position + Offset + new Vector2(size.Width, size.Height) * (1 - Zoom) / 2);

    /// <summary>True until somebody asks for the photo.</summary>
    internal bool IsNew => picture == null;

    /// <summary>The part of the picture that hides what lies behind. Empty if the picture has holes, and always without the rounded corners.</summary>
    internal SKRectI Solid => last?.Solid ?? SKRectI.Empty;

    internal bool IsComing => picture is { IsCompleted: false };

    /// <summary>The photo, as large as it is in the window. Null while it isn't ready.</summary>
    /// <param name="scale">Pixels for each unit of the window.</param>
    /// <param name="waits">Waits until the photo is ready. Without a window there is no later picture to show it in.</param>
    internal Frame? At(float scale, bool waits)
    {
        int wanted = (int)MathF.Round(size.Width * scale);
        if (picture == null || width != wanted)
        {
            width = wanted;
            coming ??= bring();
            var next = picture = Task.Run(async () => Fit(await coming, scale)); // takes longer than one picture of the window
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
        int round = Corners > 0 ? (int)MathF.Ceiling(Corners * scale) + 1 : 0; // one pixel more, because a zoomed picture blends neighbouring pixels
        var solid = new SKRectI(0, round, fitted.Width, fitted.Height - round);
        return (fitted, solid.Height > 0 && fitted.IsOpaque(solid) ? solid : SKRectI.Empty);
    }
}
