using System.Numerics;
using Engine;

namespace Latchlight;

/// <summary>A window that shows one picture of the level, large. A tap anywhere closes it, and until then nothing else answers.</summary>
public abstract class PictureWindow : Window
{
    readonly GameManager game;
    readonly InterfaceButton close = null!;
    Panel? picture;
    IDisposable? gate;

    protected PictureWindow(GameManager game, string drawing, params (string Name, object Value)[] values) : base(game, drawing, values)
    {
        this.game = game;
        close.onClick = Back;
    }

    /// <summary>Opens with a picture round a middle.</summary>
    protected void Open(Panel picture, Vector2 middle, float scale)
    {
        this.picture = picture;
        picture.Scale = scale;
        picture.Position = middle - new Vector2(picture.Seen.MidX, picture.Seen.MidY) * scale;
        gate = game.Hold(this);
        Open();
    }

    public override void Back()
    {
        gate?.Dispose();
        if (picture != null) Run.Current.Screen.Remove(picture);
        picture = null;
        Close();
    }
}
