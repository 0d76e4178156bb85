using System.Numerics;

namespace Latchlight;

/// <summary>Shows an item from the bar, large: a picture in the level's folder, such as item3Info.svg, or else the item's icon.</summary>
public sealed class ToolInfoWin(GameManager game) : PictureWindow(game, "item", ("name", ""))
{
    const float IconScale = 2.6f;
    static readonly Vector2 middle = new(640, 294), box = new(400, 300);

    public void Show(Item item)
    {
        if (IsOpen) return;
        Panel.Set("name", QVLocalization.instance.getToolLan(item.id));
        if (RoomManager.instance.Drawings.Has(item.showInfo)) Open(item.showInfo, middle, box);
        else Open(middle, box, IconScale, item.LargePictures(Layers.Window + 1));
    }
}
