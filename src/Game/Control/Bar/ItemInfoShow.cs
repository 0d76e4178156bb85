using System.Numerics;

namespace Latchlight;

/// <summary>The name of the item that the player tapped, beside its slot. It disappears by itself after a while.</summary>
public sealed class ItemInfoShow
{
    const double stayTime = 3, ComeSeconds = .12, GoSeconds = .2;

    readonly Panel panel;
    [FromDrawing] readonly InterfaceButton btn = null!;
    [FromDrawing] readonly SceneObject tail = null!;
    Item? curItem;
    Wait? end;

    public ItemInfoShow(GameManager game)
    {
        panel = game.Add(Interface.Panel("tip", Layers.Tip, this, ("name", "")));
        panel.Visible = false;
        btn.IsSilent = true;
        btn.onClick = () =>
        {
            hide();
            if (curItem != null) game.OnToolInfoShow(curItem);
        };
    }

    public void showInfo(Item item)
    {
        curItem = item;
        (btn.Visible, tail.Visible) = (item.hasInfoImg, !item.hasInfoImg);
        panel.Set("name", QVLocalization.instance.getToolLan(item.id));
        panel.Position = new Vector2(panel.Position.X, item.Middle.Y - panel.Seen.Height / 2);
        panel.StopTweens();
        if (!panel.Visible) panel.Alpha = 0;
        panel.Visible = true;
        Fade(1, ComeSeconds);
        end?.Stop();
        end = Clock.instance.After(panel, stayTime, hide);
    }

    public bool IsAt(Vector2 place) => panel.Visible && panel.Extent.Contains(place.X, place.Y);

    /// <summary>Keeps the name until the player presses its magnifier.</summary>
    /// <returns>The middle of the magnifier.</returns>
    public Vector2 Keep()
    {
        end?.Stop();
        return btn.Middle;
    }

    public void hide()
    {
        end?.Stop();
        if (panel.Visible) Fade(0, GoSeconds).Then(() => panel.Visible = false);
    }

    Tween Fade(float to, double seconds) => Tween.Start(panel, seconds, () =>
    {
        float from = panel.Alpha;
        return t => panel.Alpha = from + (to - from) * t;
    });
}
