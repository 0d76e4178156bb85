using System.Numerics;
using SkiaSharp;

namespace Latchlight;

/// <summary>A window that shows a large picture from the level. A tap anywhere closes it. Until then, nothing else responds.</summary>
public abstract class PictureWindow : Window
{
    const double LookSeconds = .5; // an earlier tap is the second half of a double click, not a wish to close what has just opened

    readonly GameManager game;
    [FromDrawing] readonly InterfaceButton close = null!;
    IDisposable? gate;
    double openedAt;

    protected PictureWindow(GameManager game, string drawing, params (string Name, object Value)[] values) : base(game, drawing, values)
    {
        this.game = game;
        close.onClick = () =>
        {
            if (Clock.instance.Now - openedAt > LookSeconds) Back();
        };
    }

    /// <summary>Opens with a drawing of the level, as large as fits into a box around this middle.</summary>
    protected void Open(string drawing, Vector2 middle, Vector2 box, params (string Name, object Value)[] values)
    {
        var picture = new Panel(game.Views.Drawings, drawing, values: values) { Layer = Layers.Window + 1 };
        Open(middle, Math.Min(box.X / picture.Seen.Width, box.Y / picture.Seen.Height), picture);
    }

    /// <summary>Opens with several pictures that belong together, such as the pieces of an item. They become smaller if they don't fit into the box.</summary>
    protected void Open(Vector2 middle, Vector2 box, float scale, Panel[] pictures)
    {
        foreach (var picture in pictures) (picture.Scale, picture.Position) = (1, -new Vector2(picture.Seen.MidX, picture.Seen.MidY));
        var filled = pictures.Select(picture => picture.Extent).Aggregate(SKRect.Union);
        scale = Math.Min(scale, Math.Min(box.X / filled.Width, box.Y / filled.Height));
        Open(middle - new Vector2(filled.MidX, filled.MidY) * scale, scale, pictures);
    }

    void Open(Vector2 middle, float scale, params Panel[] pictures)
    {
        Clear(); // the previous picture may still be fading
        foreach (var picture in pictures)
        {
            picture.Scale = scale;
            picture.Position = middle - new Vector2(picture.Seen.MidX, picture.Seen.MidY) * scale;
            Lay(picture);
        }
        gate = game.Hold(this);
        openedAt = Clock.instance.Now;
        Open();
    }

    public override void Back()
    {
        gate?.Dispose();
        Close();
    }
}
