using System.Numerics;

namespace Latchlight;

/// <summary>A thing from the bar, large.</summary>
public sealed class ToolInfoWin(GameManager game) : PictureWindow(game, "item", ("name", ""))
{
    const float PictureScale = 2.6f;
    static readonly Vector2 middle = new(640, 294);

    public void Show(Item item)
    {
        if (IsOpen) return;
        Panel.Set("name", QVLocalization.instance.getToolLan(item.id));
        Open(middle, PictureScale, item.LargePictures(Layers.Window + 1));
    }
}
