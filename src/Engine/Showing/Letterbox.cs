using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>The game's place in a window of any size: 16 to 9, as large as fits, in the middle.</summary>
public readonly record struct Letterbox
{
    /// <param name="width">In pixels, like everything here except the scale.</param>
    public Letterbox(int width, int height)
    {
        Scale = Math.Min(width / (float)Screen.Width, height / (float)Screen.Height);
        int boxWidth = (int)MathF.Round(Screen.Width * Scale), boxHeight = (int)MathF.Round(Screen.Height * Scale);
        Area = SKRectI.Create((width - boxWidth) / 2, (height - boxHeight) / 2, boxWidth, boxHeight);
    }

    /// <summary>Pixels for each unit of the game.</summary>
    public float Scale { get; }

    /// <summary>The game's own area. The window stays dark beside it.</summary>
    public SKRectI Area { get; }

    public Vector2 ToPixels(Vector2 place) => place * Scale + new Vector2(Area.Left, Area.Top);
    public Vector2 FromPixels(Vector2 place) => (place - new Vector2(Area.Left, Area.Top)) / Scale;

    public SKRect ToPixels(SKRect area)
    {
        var (start, end) = (ToPixels(new Vector2(area.Left, area.Top)), ToPixels(new Vector2(area.Right, area.Bottom)));
        return new(start.X, start.Y, end.X, end.Y);
    }
}
