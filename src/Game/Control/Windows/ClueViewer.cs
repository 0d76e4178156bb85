using System.Numerics;
using Engine;

namespace Latchlight;

/// <summary>A page of the notebook: the picture of a clue.</summary>
public sealed class ClueViewer : PictureWindow
{
    static readonly Vector2 middle = new(640, 340), box = new(956, 535);

    readonly GameManager game;

    public ClueViewer(GameManager game) : base(game, "clue")
    {
        this.game = game;
        Darkness = .82f;
    }

    /// <param name="info">Its key, such as "Elmaq_02_GameInfo0": the drawing GameInfo0.svg of the level. That of an item is called as it is.</param>
    public void Show(string info)
    {
        if (IsOpen) return;
        var drawings = game.Views.Drawings;
        string name = info.Split('_') is [_, _, .. var own] ? string.Join('_', own) : info;
        if (!drawings.Has(name))
        {
            Log.Error($"There is no picture {drawings.FileOf(name)} for the clue {info}.");
            return;
        }
        string? value = GameInfo.instance.GetInfoValue(info);
        var picture = game.Add(new Panel(drawings, name, values: value == null ? null : [("value", value)]) { Layer = Layers.Window + 1, IsGhost = true });
        Open(middle, Math.Min(box.X / picture.Seen.Width, box.Y / picture.Seen.Height), picture);
    }
}
