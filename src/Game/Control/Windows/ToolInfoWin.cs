using System.Numerics;
using Engine;

namespace Latchlight;

/// <summary>A thing from the bar, large. A tap anywhere closes it.</summary>
public sealed class ToolInfoWin : Window
{
    static readonly Vector2 middle = new(640, 294);
    const float PictureScale = 2.6f;

    readonly GameManager game;
    readonly InterfaceButton close = null!;
    Panel? picture;
    IDisposable? gate;

    public ToolInfoWin(GameManager game) : base(game, "item", ("name", ""))
    {
        this.game = game;
        close.onClick = Back;
    }

    public void Show(Item item)
    {
        if (IsOpen) return;
        Panel.Set("name", QVLocalization.instance.getToolLan(item.id));
        picture = item.IconOf(item.Picture, Layers.Window + 1);
        picture.Scale = PictureScale;
        picture.Position = middle - new Vector2(picture.Seen.MidX, picture.Seen.MidY) * PictureScale;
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
