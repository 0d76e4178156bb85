using System.Collections.Concurrent;
using Art;

namespace Engine;

/// <summary>The drawings of one folder: those of a level, or those of the menus. They share their pictures and the folder's own parts.</summary>
/// <param name="constants">Values that the drawings may use by name, such as the answers of a level's locks.</param>
public sealed class Drawings(string folder, IReadOnlyDictionary<string, object>? constants = null)
{
    /// <summary>The name by which a clue's drawing reads the value that was saved with the clue.</summary>
    public const string ClueValue = "value";

    const string OwnParts = "parts.svg";

    readonly ConcurrentDictionary<string, Lazy<View>> views = new();
    ViewReader reader = ReaderFor(folder, constants);

    public string Folder => folder;

    /// <summary>The names of all drawings. The file with the parts isn't one.</summary>
    public IEnumerable<string> Names { get; } =
    [
        .. Directory.GetFiles(folder, "*.svg")
            .Select(file => Path.GetFileNameWithoutExtension(file))
            .Where(name => name != "parts")
            .Order(StringComparer.Ordinal),
    ];

    public bool Has(string name) => Names.Contains(name);

    public string FileOf(string name) => Path.Combine(folder, name + ".svg");

    /// <exception cref="ArtException">The drawing has a mistake.</exception>
    public View this[string name] => views.GetOrAdd(name, name => new(() => reader.Read(FileOf(name)))).Value;

    /// <summary>Reads one drawing for a single picture, without keeping it.</summary>
    public View ReadOnce(string name) => ReaderFor(folder, constants).Read(FileOf(name));

    /// <summary>A drawing with the words and numbers that it starts with. It is kept, because every new game shows it.</summary>
    public View AtFirst(string name, IReadOnlyDictionary<string, object> values) =>
        values.Count == 0 ? this[name] : views.GetOrAdd($"{name} {string.Join(' ', values)}", _ => new(() => Read(name, values))).Value;

    /// <summary>A drawing with other words and numbers. It isn't kept.</summary>
    public View Read(string name, IReadOnlyDictionary<string, object> values) => reader.With(values).Read(FileOf(name));

    /// <summary>True once all drawings have been read.</summary>
    public bool IsRead { get; private set; }

    /// <summary>Reads all drawings, in parallel.</summary>
    public void ReadAll()
    {
        if (IsRead) return;
        reader.LoadParts();
        string[] names = [.. Names];
        ArtException.Unwrap(() => Painters.For(names.Length, i => _ = this[names[i]]));
        IsRead = true;
    }

    /// <summary>Forgets all drawings, because a file has changed.</summary>
    public void Forget()
    {
        IsRead = false;
        reader = ReaderFor(folder, constants); // before the views go: another thread may read one again at once
        views.Clear();
    }

    static ViewReader ReaderFor(string folder, IReadOnlyDictionary<string, object>? constants) =>
        new(Path.Combine(folder, OwnParts) is var own && File.Exists(own) ? Content.Parts.With(own) : Content.Parts, constants);
}
