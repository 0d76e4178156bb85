using System.Numerics;

namespace Latchlight;

/// <summary>A page of the notebook: the picture of a clue.</summary>
public sealed class ClueViewer : PictureWindow
{
    static readonly Vector2 middle = new(640, 340), box = new(956, 535);

    public ClueViewer(GameManager game) : base(game, "clue") => Darkness = .82f;

    /// <summary>True if a clue has a picture. Some clues only record that something was done.</summary>
    public static bool Has(string info) => RoomManager.instance.Drawings.Has(LevelFolder.PictureOf(info));

    /// <param name="info">The clue's key, such as "Elmaq_02_GameInfo0".</param>
    public void Show(string info)
    {
        if (IsOpen) return;
        var drawings = RoomManager.instance.Drawings;
        string name = LevelFolder.PictureOf(info);
        if (!drawings.Has(name))
        {
            Log.Error($"There is no picture {drawings.FileOf(name)} for the clue {info}.");
            return;
        }
        string? value = GameInfo.instance.GetInfoValue(info);
        Open(name, middle, box, value == null ? [] : [(Drawings.ClueValue, Read(value))]);
    }

    /// <summary>"7" is a number, "4,0,7" a list of numbers, and anything else is text.</summary>
    static object Read(string value)
    {
        string[] pieces = value.Split(',');
        if (!Array.TrueForAll(pieces, piece => int.TryParse(piece, out _))) return value;
        return pieces.Length == 1 ? int.Parse(value) : Array.ConvertAll(pieces, int.Parse);
    }
}
