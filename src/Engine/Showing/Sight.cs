using System.Numerics;
using Art;
using SkiaSharp;

namespace Engine;

/// <summary>How a pane stands in the picture: two that are equal look the same, unless something changed in the pane itself.</summary>
/// <param name="Picture">Null for a plain colour.</param>
/// <param name="Zoom">Pixels of the window for each of the picture.</param>
/// <param name="Origin">Where the picture begins; whole pixels unless it is zoomed.</param>
/// <param name="Bounds">Where something of it can be seen.</param>
/// <param name="Solid">The part of the picture that has no holes; of a plain colour all or nothing.</param>
readonly record struct Sight(Pane Pane, Frame? Picture, float Zoom, Vector2 Origin, SKRectI Bounds, float Alpha, SKRectI Solid)
{
    const float Unzoomed = 1e-3f;

    // Written out: the comparers that a record uses otherwise are compiled while the player waits for the first pictures.
    public bool Equals(Sight other) =>
        Pane == other.Pane && Picture == other.Picture && Zoom == other.Zoom && Origin == other.Origin && Bounds == other.Bounds && Alpha == other.Alpha && Solid == other.Solid;

    public override int GetHashCode() => Pane.GetHashCode();

    public static Sight Of(Shade shade, Letterbox box)
    {
        var bounds = Seen(shade, SKRectI.Round(box.ToPixels(shade.Area)), box);
        return new(shade, null, 1, default, bounds, shade.Alpha, shade.Colour.Alpha == 255 ? bounds : SKRectI.Empty);
    }

    /// <param name="picture">What the panel looks like, up to date.</param>
    /// <param name="scale">What the picture was painted at.</param>
    public static Sight Of(Panel panel, Frame picture, float scale, Letterbox box) => Of(panel, picture, panel.Corner, panel.IsOpaque ? picture.Area : SKRectI.Empty, scale, box);

    public static Sight Of(Photo photo, Frame picture, float scale, Letterbox box) => Of(photo, picture, default, photo.Solid, scale, box);

    static Sight Of(Pane pane, Frame picture, SKPointI corner, SKRectI solid, float scale, Letterbox box)
    {
        float zoom = pane.Zoom * box.Scale / scale;
        var origin = box.ToPixels(pane.Place.Shift);
        if (MathF.Abs(zoom - 1) < Unzoomed) (zoom, origin) = (1, new(MathF.Round(origin.X), MathF.Round(origin.Y)));
        origin += new Vector2(corner.X, corner.Y) * zoom;
        var area = SKRectI.Ceiling(SKRect.Create(origin.X, origin.Y, picture.Width * zoom, picture.Height * zoom), outwards: true);
        return new(pane, picture, zoom, origin, Seen(pane, area, box), pane.Alpha, solid);
    }

    /// <summary>The picture's pixels take the place of those below, with nothing to mix. In a tiny window there may be no two that stand side by side.</summary>
    public bool IsCopied => Picture is { Width: > 1, Height: > 1 } && Solid == Picture.Area && Alpha == 1;

    /// <summary>Where nothing of what lies below can be seen.</summary>
    public SKRectI Cover => Solid.IsEmpty || Alpha < 1 ? SKRectI.Empty : Picture == null ? Bounds : SKRectI.Floor(OnTarget(Solid), inwards: true).Common(Bounds);

    /// <summary>Where something that changed in the picture is seen.</summary>
    public SKRectI Place(SKRectI changed)
    {
        if (changed.IsEmpty) return changed;
        var area = OnTarget(changed);
        if (Zoom != 1) area.Inflate(1 + Zoom, 1 + Zoom); // neighbours run into each other
        return SKRectI.Ceiling(area, outwards: true).Common(Bounds);
    }

    SKRect OnTarget(SKRectI area) => SKRect.Create(Origin.X + area.Left * Zoom, Origin.Y + area.Top * Zoom, area.Width * Zoom, area.Height * Zoom);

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
