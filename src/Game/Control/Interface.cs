using System.Collections.Concurrent;
using System.Numerics;

namespace Latchlight;

/// <summary>The drawings of the interface.
/// Each contains its position, <c>at="308 14"</c> on its svg element, and the names of its phrases: <c>{Skip_Yes}</c>.</summary>
static class Interface
{
    static readonly ConcurrentDictionary<string, Drawings> byLanguage = new();

    /// <param name="owner">The object whose fields get the groups of the drawing with the same names.</param>
    /// <param name="values">Words and numbers to put into the drawing.</param>
    public static Panel Panel(string name, int layer, object? owner = null, params (string Name, object Value)[] values)
    {
        var fields = owner == null ? null : new Binding(owner.GetType());
        var panel = new Panel(byLanguage.GetOrAdd(QVLocalization.instance.fontName, Read), name, fields == null ? null : fields.Make, values) { Layer = layer };
        panel.Position = PlaceOf(panel);
        fields?.Fill(owner!, panel);
        return panel;
    }

    static Drawings Read(string language)
    {
        var words = QVLocalization.Read("phrases", language).ToDictionary(phrase => phrase.Key.Replace('/', '_'), phrase => (object)phrase.Value);
        return new(Content.File(Path.Combine("content", "interface")), words);
    }

    /// <summary>The position that the panel's drawing asks for.</summary>
    public static Vector2 PlaceOf(Panel panel) => panel.Attributes.TryGetValue("at", out var at) ? new(Art.SvgNumbers.Read(at)) : Vector2.Zero;
}
