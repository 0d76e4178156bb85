using System.Numerics;
using Art;
using SkiaSharp;

namespace Engine;

/// <summary>A pane's place and look in the picture. Two equal ones look the same, unless something has changed in the pane itself.</summary>
/// <param name="Picture">Null for a plain colour.</param>
/// <param name="Zoom">Pixels of the window for each pixel of the picture.</param>
/// <param name="Origin">Where the picture begins, in whole pixels unless it is zoomed.</param>
/// <param name="Bounds">The area in which some of it is visible.</param>
/// <param name="Solid">The part of the picture that has no holes. For a plain colour, all or nothing.</param>
readonly record struct Sight(Pane Pane, Frame? Picture, float Zoom, Vector2 Origin, SKRectI Bounds, float Alpha, SKRectI Solid)
{
    const float Unzoomed = 1e-3f;

    // Written out, because the comparers that a record would use are compiled while the player waits for the first pictures.
    public bool Equals(Sight other) =>
        Pane == other.Pane && Picture == other.Picture && Zoom == other.Zoom && Origin == other.Origin
        && Bounds == other.Bounds && Alpha == other.Alpha && Solid == other.Solid;

    public override int GetHashCode() => Pane.GetHashCode();

    public static Sight Of(Shade shade, Letterbox box)
    {
        var bounds = Seen(shade, SKRectI.Round(box.ToPixels(shade.Area)), box);
        return new(shade, null, 1, default, bounds, shade.Alpha, shade.Colour.Alpha == 255 ? bounds : SKRectI.Empty);
    }

    /// <param name="picture">The panel's picture, up to date.</param>
    /// <param name="scale">The scale at which the picture was painted.</param>
    public static Sight Of(Panel panel, Frame picture, float scale, Letterbox box) =>
        Of(panel, picture, panel.Corner, panel.IsOpaque ? picture.Area : SKRectI.Empty, scale, box);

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

    /// <summary>The picture's pixels replace those below, and nothing needs blending.
    /// This takes at least two pixels each way, which a tiny window may not have.</summary>
    public bool IsCopied => Picture is { Width: > 1, Height: > 1 } && Solid == Picture.Area && Alpha == 1;

    /// <summary>The area in which nothing below is visible.</summary>
    public SKRectI Cover =>
        Solid.IsEmpty || Alpha < 1 ? SKRectI.Empty
        : Picture == null ? Bounds
        : SKRectI.Floor(OnTarget(Solid), inwards: true).Common(Bounds);

    /// <summary>Where a changed area of the picture appears.</summary>
    public SKRectI Place(SKRectI changed)
    {
        if (changed.IsEmpty) return changed;
        var area = OnTarget(changed);
        if (Zoom != 1) area.Inflate(1 + Zoom, 1 + Zoom); // neighbouring pixels blend
        return SKRectI.Ceiling(area, outwards: true).Common(Bounds);
    }

    SKRect OnTarget(SKRectI area) => SKRect.Create(Origin.X + area.Left * Zoom, Origin.Y + area.Top * Zoom, area.Width * Zoom, area.Height * Zoom);

    /// <summary>The areas in which there is anything to draw. They don't overlap.</summary>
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
