using System.Numerics;
using Art;
using SkiaSharp;

namespace Latchlight.Workshop;

/// <summary>Each close-up beside the place that it shows from afar: when it can first be opened, and as the player last finds it.
/// What stands there should also stand here.</summary>
sealed class Near
{
    const float Scale = .5f;                                      // pixels for each unit of a drawing
    const float Wider = 1.6f, Narrowest = 360;                    // how much is shown around a way, in units of the drawing
    const int Width = 460, Height = 259, Title = 20, Gap = 4, PageHeight = 860;

    sealed record Pair(SKImage Far, SKImage Close);

    readonly SortedDictionary<string, Pair> first = new(StringComparer.Ordinal), last = new(StringComparer.Ordinal);
    readonly SortedDictionary<string, string> missing = new(StringComparer.Ordinal);

    /// <summary>The close-ups that lack something, with its name and place.</summary>
    public IEnumerable<string> Missing => missing.Select(view => $"{view.Key} doesn't show {view.Value}");

    /// <summary>Draws all close-ups that can be opened now.</summary>
    public void Look()
    {
        var surroundings = new Surroundings();
        foreach (var part in RoomManager.instance.Parts)
        {
            if (part is not { IsRoom: false, Parent: { } parent, Way: { } way } || !LevelLook.CanOpen(part)) continue;
            var far = LevelLook.ToRoom(part) is { } toRoom
                ? Picture(part.Outermost.Panel, Area(part.Panel.Seen, toRoom))
                : Picture(parent.Panel, Around(way.Bounds, parent.Panel.Seen.Width));
            if (!last.ContainsKey(part.id) && surroundings.MissingIn(part).ToList() is { Count: > 0 } things) missing[part.id] = string.Join(", ", things);
            var pair = new Pair(far, Picture(part.Panel, part.Panel.Seen));
            first.TryAdd(part.id, pair);
            last[part.id] = pair;
        }
    }

    /// <summary>The same piece of the room that the close-up shows.</summary>
    static SKRect Area(SKRect seen, Matrix3x2 toRoom)
    {
        Vector2 start = Vector2.Transform(new(seen.Left, seen.Top), toRoom), end = Vector2.Transform(new(seen.Right, seen.Bottom), toRoom);
        return new(start.X, start.Y, end.X, end.Y);
    }

    /// <summary>The neighbourhood of a way, for close-ups that draw a place of their own.</summary>
    static SKRect Around(SKRect way, float widest)
    {
        float width = Math.Clamp(Math.Max(way.Width, way.Height * Width / Height) * Wider, Narrowest, widest), height = width * Height / Width;
        return SKRect.Create(way.MidX - width / 2, way.MidY - height / 2, width, height);
    }

    static SKImage Picture(Panel panel, SKRect area)
    {
        var (picture, _) = panel.Refresh(Scale / panel.Scale);
        area.Offset(-panel.Seen.Left, -panel.Seen.Top);
        using var surface = SKSurface.Create(new SKImageInfo(Width, Height));
        using var image = picture.AsImage();
        var from = new SKRect(area.Left * Scale, area.Top * Scale, area.Right * Scale, area.Bottom * Scale);
        surface.Canvas.DrawImage(image, from, surface.Canvas.LocalClipBounds, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), null);
        return surface.Snapshot();
    }

    /// <summary>Draws them below each other, on as many pages as they need: out.png, out-2.png and so on.</summary>
    public void Save(string file)
    {
        using var font = new SKFont(SKTypeface.Default, 14);
        using var ink = new SKPaint { Color = new SKColor(0xff, 0xe2, 0xa4), IsAntialias = true };
        foreach (var (page, views) in first.Keys.Chunk(PageHeight / (Title + Height + Gap)).Index())
        {
            using var surface = SKSurface.Create(new SKImageInfo(4 * (Width + Gap), views.Length * (Title + Height + Gap)));
            surface.Canvas.Clear(new SKColor(0x1e, 0x13, 0x26));
            foreach (var (i, view) in views.Index())
            {
                int y = i * (Title + Height + Gap);
                surface.Canvas.DrawText($"{view}: from afar and up close at first, then at last", Gap, y + 15, SKTextAlign.Left, font, ink);
                foreach (var (k, picture) in ((SKImage[])[first[view].Far, first[view].Close, last[view].Far, last[view].Close]).Index())
                    surface.Canvas.DrawImage(picture, k * (Width + Gap), y + Title, SKSamplingOptions.Default);
            }
            using var data = surface.Snapshot().Encode(file.EndsWith(".png") ? SKEncodedImageFormat.Png : SKEncodedImageFormat.Jpeg, 88);
            File.WriteAllBytes(page == 0 ? file : Path.ChangeExtension(file, null) + $"-{page + 1}" + Path.GetExtension(file), data.ToArray());
        }
    }
}
