using System.Numerics;
using Art;
using SkiaSharp;

namespace Engine;

/// <summary>How a pane stands in the picture: two that are equal look the same, unless something changed in the pane itself.</summary>
/// <param name="Picture">Null for a plain colour.</param>
/// <param name="Zoom">Pixels of the window for each of the picture.</param>
/// <param name="Origin">Where the picture begins; whole pixels unless it is zoomed.</param>
/// <param name="Bounds">Where something of it can be seen.</param>
readonly record struct Sight(Pane Pane, Frame? Picture, float Zoom, Vector2 Origin, SKRectI Bounds, float Alpha, bool IsOpaque)
{
    const float Unzoomed = 1e-3f;

    // Written out: the comparers that a record uses otherwise are compiled while the player waits for the first pictures.
    public bool Equals(Sight other) =>
        Pane == other.Pane && Picture == other.Picture && Zoom == other.Zoom && Origin == other.Origin && Bounds == other.Bounds && Alpha == other.Alpha && IsOpaque == other.IsOpaque;

    public override int GetHashCode() => Pane.GetHashCode();

    public static Sight Of(Shade shade, Letterbox box) =>
        new(shade, null, 1, default, Seen(shade, SKRectI.Round(box.ToPixels(shade.Area)), box), shade.Alpha, shade.Colour.Alpha == 255);

    /// <param name="picture">What the panel looks like, up to date.</param>
    /// <param name="scale">What the picture was painted at.</param>
    public static Sight Of(Panel panel, Frame picture, float scale, Letterbox box) => Of(panel, picture, panel.Corner, panel.IsOpaque, scale, box);

    public static Sight Of(Photo photo, Frame picture, float scale, Letterbox box) => Of(photo, picture, default, !photo.HasHoles && photo.Corners == 0, scale, box);

    static Sight Of(Pane pane, Frame picture, SKPointI corner, bool isOpaque, float scale, Letterbox box)
    {
        float zoom = pane.Zoom * box.Scale / scale;
        var origin = box.ToPixels(pane.Place.Shift);
        if (MathF.Abs(zoom - 1) < Unzoomed) (zoom, origin) = (1, new(MathF.Round(origin.X), MathF.Round(origin.Y)));
        origin += new Vector2(corner.X, corner.Y) * zoom;
        var area = SKRectI.Ceiling(SKRect.Create(origin.X, origin.Y, picture.Width * zoom, picture.Height * zoom), outwards: true);
        return new(pane, picture, zoom, origin, Seen(pane, area, box), pane.Alpha, isOpaque);
    }

    /// <summary>The picture's pixels take the place of those below, with nothing to mix. In a tiny window there may be no two that stand side by side.</summary>
    public bool IsCopied => Picture is { Width: > 1, Height: > 1 } && IsOpaque && Alpha == 1;

    /// <summary>Where nothing of what lies below can be seen.</summary>
    public SKRectI Cover => !IsOpaque || Alpha < 1 ? SKRectI.Empty : Zoom == 1 ? Bounds : SKRectI.Inflate(Bounds, -1, -1);

    /// <summary>Where something that changed in the picture is seen.</summary>
    public SKRectI Place(SKRectI changed)
    {
        if (changed.IsEmpty) return changed;
        var area = SKRect.Create(Origin.X + changed.Left * Zoom, Origin.Y + changed.Top * Zoom, changed.Width * Zoom, changed.Height * Zoom);
        if (Zoom != 1) area.Inflate(1 + Zoom, 1 + Zoom); // neighbours run into each other
        return SKRectI.Ceiling(area, outwards: true).Common(Bounds);
    }

    /// <summary>Where there is anything to be drawn. These places don't overlap.</summary>
    public IEnumerable<SKRectI> Filled
    {
        get
        {
            var (zoom, origin) = (Zoom, Origin);
            return Pane is not Panel panel ? [Bounds] : panel.Filled.Select(area => SKRectI.Round(new(
                origin.X + area.Left * zoom, origin.Y + area.Top * zoom, origin.X + area.Right * zoom, origin.Y + area.Bottom * zoom)));
        }
    }

    static SKRectI Seen(Pane pane, SKRectI area, Letterbox box)
    {
        if (pane.SeenIn is { } part) area.Intersect(SKRectI.Round(box.ToPixels(part)));
        return area.Common(box.Area);
    }
}
