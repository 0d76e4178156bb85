using System.Numerics;
using Engine;

namespace Latchlight;

/// <summary>A page of the notebook: the picture of a clue, large. A tap anywhere closes it.</summary>
public sealed class ClueViewer : Window
{
    static readonly Vector2 middle = new(640, 340), box = new(956, 535);

    readonly GameManager game;
    readonly InterfaceButton close = null!;
    Panel? picture;
    IDisposable? gate;

    public ClueViewer(GameManager game) : base(game, "clue")
    {
        this.game = game;
        Darkness = .82f;
        close.onClick = Back;
    }

    /// <param name="info">Its key, such as "Elmaq_02_GameInfo0": the drawing GameInfo0.svg of the level. That of an item is called as it is.</param>
    public void Show(string info)
    {
        if (IsOpen) return;
        var drawings = game.Rooms.Drawings;
        string name = info.Split('_') is [_, _, .. var own] ? string.Join('_', own) : info;
        if (!drawings.Has(name))
        {
            Log.Error($"There is no picture {drawings.FileOf(name)} for the clue {info}.");
            return;
        }
        string? value = GameInfo.instance.GetInfoValue(info);
        picture = game.Add(new Panel(drawings, name, values: value == null ? null : [("value", value)]) { Layer = Layers.Window + 1, IsGhost = true });
        picture.Scale = Math.Min(box.X / picture.Seen.Width, box.Y / picture.Seen.Height);
        picture.Position = middle - new Vector2(picture.Seen.Width, picture.Seen.Height) * picture.Scale / 2;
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
