using System.Numerics;
using Art;
using SkiaSharp;

namespace Engine;

/// <summary>A finished picture in the window. Nothing in it can be touched, and nothing is seen of it until it is there.</summary>
/// <param name="bring">Called when it is first needed. What takes long belongs on another thread.</param>
public sealed class Photo(SKSize size, Func<Task<SKImage>> bring) : Pane
{
    Task<SKImage>? coming;
    Task<Frame>? picture;
    Frame? last; // stays while another size is on its way
    int width;

    /// <summary>How far its corners are rounded, in units of the window.</summary>
    public float Corners { get; init; }

    /// <summary>What lies behind it is seen through it in places.</summary>
    public bool HasHoles { get; init; }

    public override SKRect Area => SKRect.Create(Position.X, Position.Y, size.Width, size.Height);

    internal override Placing Place => new(Zoom, Position + Offset + new Vector2(size.Width, size.Height) * (1 - Zoom) / 2);

    /// <summary>Nobody has asked for the photo yet.</summary>
    internal bool IsNew => picture == null;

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
        return last;
    }

    Frame Fit(SKImage image, float scale)
    {
        var fitted = new Frame((int)MathF.Round(size.Width * scale), (int)MathF.Round(size.Height * scale));
        using var surface = fitted.Surface(fitted.Area);
        if (Corners > 0)
        {
            using var round = new SKRoundRect(fitted.Area, Corners * scale);
            surface.Canvas.ClipRoundRect(round, antialias: true);
        }
        surface.Canvas.DrawImage(image, fitted.Area, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return fitted;
    }
}
