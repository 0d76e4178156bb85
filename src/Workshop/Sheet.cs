using Art;
using SkiaSharp;

namespace Latchlight.Workshop;

/// <summary>A picture of the way through a level: the window after each step, close-up and room side by side.</summary>
sealed class Sheet
{
    const int Width = 480, Height = 270, Columns = 4, Title = 22, Gap = 8;

    readonly List<(string Title, Frame Picture)> shots = [];

    /// <summary>Draws the window as it is now. The picture replaces an earlier one with the same title.</summary>
    public void Add(string title)
    {
        var picture = new Frame(Width, Height);
        new Compositor(Screen.instance).Draw(picture);
        if (title != "") shots.RemoveAll(shot => shot.Title == title);
        shots.Add((title, picture));
    }

    public void Save(string file)
    {
        int rows = (shots.Count + Columns - 1) / Columns;
        using var surface = SKSurface.Create(new SKImageInfo(Columns * (Width + Gap) + Gap, rows * (Height + Title + Gap) + Gap));
        using var font = new SKFont(SKTypeface.Default, 14);
        using var ink = new SKPaint { Color = new SKColor(0xff, 0xe2, 0xa4), IsAntialias = true };
        surface.Canvas.Clear(new SKColor(0x1e, 0x13, 0x26));
        foreach (var (i, (title, picture)) in shots.Index())
        {
            float x = Gap + i % Columns * (Width + Gap), y = Gap + i / Columns * (Height + Title + Gap);
            surface.Canvas.DrawText(title, x, y + 15, SKTextAlign.Left, font, ink);
            using var image = picture.AsImage();
            surface.Canvas.DrawImage(image, x, y + Title, SKSamplingOptions.Default);
        }
        using var data = surface.Snapshot().Encode(file.EndsWith(".png") ? SKEncodedImageFormat.Png : SKEncodedImageFormat.Jpeg, 90);
        File.WriteAllBytes(file, data.ToArray());
    }
}
