using Art;
using SkiaSharp;

namespace Engine;

/// <summary>Draws one frame from the visible panes. Each area starts with the topmost pane that hides all others there.
/// Several threads draw at a time.</summary>
sealed class Composition
{
    static readonly SKSamplingOptions plain = new(SKFilterMode.Nearest), smooth = new(SKFilterMode.Linear);

    readonly Frame target;
    readonly List<Sight> sights;
    readonly SKRectI[][] places; // the areas of each pane that Skia draws
    readonly SKImage?[] images;

    /// <param name="patches">The areas that will be drawn. The rest of the frame stays as it is.</param>
    public Composition(Frame target, List<Sight> sights, Patches patches)
    {
        (this.target, this.sights) = (target, sights);
        places = [.. sights.Select(sight => sight.IsCopied || !patches.Touch(sight.Bounds) ? [] : sight.Filled.Where(patches.Touch).ToArray())];
        images = [.. sights.Zip(places, (sight, filled) => filled.Length > 0 ? sight.Picture?.AsImage() : null)];
    }

    public void Draw(SKRectI area) => Draw(area, sights.Count - 1);

    public void End()
    {
        foreach (var image in images) image?.Dispose();
    }

    /// <param name="top">No pane above this one hides the whole area.</param>
    void Draw(SKRectI area, int top)
    {
        for (; top >= 0; top--)
        {
            var hidden = area.Common(sights[top].Cover);
            if (hidden.IsEmpty) continue;
            Compose(hidden, top);
            DrawIfAny(new(area.Left, area.Top, area.Right, hidden.Top), top - 1);
            DrawIfAny(new(area.Left, hidden.Bottom, area.Right, area.Bottom), top - 1);
            DrawIfAny(new(area.Left, hidden.Top, hidden.Left, hidden.Bottom), top - 1);
            DrawIfAny(new(hidden.Right, hidden.Top, area.Right, hidden.Bottom), top - 1);
            return;
        }
        Compose(area, -1);
    }

    void DrawIfAny(SKRectI area, int top)
    {
        if (area.Width > 0 && area.Height > 0) Draw(area, top);
    }

    /// <param name="bottom">The pane that hides all below it; -1 if there is none.</param>
    void Compose(SKRectI area, int bottom)
    {
        SKSurface? surface = null;
        using var paint = new SKPaint();
        if (bottom < 0) Canvas().Clear(Compositor.Dark);
        for (int i = Math.Max(bottom, 0); i < sights.Count; i++)
        {
            var sight = sights[i];
            var seen = area.Common(sight.Bounds);
            if (seen.IsEmpty) continue;
            bool isCopied = sight.IsCopied || i == bottom && sight.Picture is { Width: > 1, Height: > 1 };
            if (isCopied && sight.Zoom == 1) Copy(sight, seen);
            else if (isCopied) Stretch.Draw(sight.Picture!, sight.Origin, sight.Zoom, target, seen);
            else foreach (var filled in places[i])
                if (seen.Common(filled) is { IsEmpty: false } place) Blend(Canvas(), paint, sight, images[i], place);
        }
        surface?.Dispose();

        SKCanvas Canvas() => (surface ??= target.Surface(area)).Canvas;
    }

    void Copy(in Sight sight, SKRectI seen)
    {
        int x = (int)sight.Origin.X, y = (int)sight.Origin.Y;
        for (int row = seen.Top; row < seen.Bottom; row++)
        {
            var pixels = sight.Picture!.Row(row - y, seen.Left - x, seen.Width);
            pixels.CopyTo(target.Row(row, seen.Left, seen.Width));
        }
    }

    static void Blend(SKCanvas canvas, SKPaint paint, in Sight sight, SKImage? image, SKRectI seen)
    {
        if (image == null)
        {
            var colour = ((Shade)sight.Pane).Colour;
            paint.Color = colour.WithAlpha((byte)MathF.Round(colour.Alpha * sight.Alpha));
            canvas.DrawRect(seen, paint);
            return;
        }
        paint.Color = SKColors.Black.WithAlpha((byte)MathF.Round(255 * sight.Alpha));
        canvas.Save();
        canvas.ClipRect(seen);
        var area = SKRect.Create(sight.Origin.X, sight.Origin.Y, image.Width * sight.Zoom, image.Height * sight.Zoom);
        canvas.DrawImage(image, area, sight.Zoom == 1 ? plain : smooth, paint);
        canvas.Restore();
    }
}
