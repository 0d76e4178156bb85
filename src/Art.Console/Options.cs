using System.Globalization;
using SkiaSharp;

namespace Art;

/// <summary>The words after the command: files, and settings like scale=2.</summary>
sealed class Options
{
    readonly Dictionary<string, string> settings;
    readonly List<string> files;

    public Options(IEnumerable<string> words)
    {
        var all = words.ToLookup(word => word.Contains('='));
        files = all[false].ToList();
        settings = all[true].Select(word => word.Split('=', 2)).ToDictionary(pair => pair[0], pair => pair[1]);
    }

    public string File(int index) => index < files.Count ? files[index] : throw new IOException("A file name is missing.");

    /// <summary>All drawings among the files and in the folders, from this index on.</summary>
    public List<string> Drawings(int first) => files.Skip(first).SelectMany(DrawingsIn).ToList();

    /// <summary>The drawings without the files that only hold parts.</summary>
    public List<string> Views(int first) => files.Skip(first).SelectMany(file => Directory.Exists(file) ? DrawingsIn(file).Where(IsView) : [file]).ToList();

    static IEnumerable<string> DrawingsIn(string file) =>
        Directory.Exists(file) ? Directory.EnumerateFiles(file, "*.svg", SearchOption.AllDirectories).Order() : [file];

    static bool IsView(string drawing) => Path.GetFileName(Path.GetDirectoryName(drawing)) != "parts" && Path.GetFileName(drawing) != LevelFolder.Parts;

    public string? Text(string name) => settings.GetValueOrDefault(name);
    public float Number(string name, float missing) => Text(name) is { } text ? Number(text) : missing;
    public string[] Names(string name) => Text(name)?.Split(',') ?? [];

    /// <summary>clip=ani0:.5,aniOpen0:1</summary>
    public Dictionary<string, float> Times => Names("clip")
        .Select(clip => clip.Split(':'))
        .ToDictionary(pair => pair[0], pair => pair.Length > 1 ? Number(pair[1]) : 1);

    /// <summary>The part of a view to show. bleed=1 adds what is painted above and below it.</summary>
    public SKRect Area(View view) => SKRect.Inflate(SKRect.Create(view.Width, view.Height), 0, Number("bleed", 0) * view.Bleed);

    public PartLibrary Library(string view) => new(PartsFolder(view));

    public string PartsFolder(string view)
    {
        if (Text("parts") is { } parts) return parts;
        for (var folder = Path.GetFullPath(view); folder != null; folder = Path.GetDirectoryName(folder))
            foreach (string name in (string[])["parts", "content/parts"])
                if (Directory.Exists(Path.Combine(folder, name))) return Path.Combine(folder, name);
        throw new IOException($"There is no folder 'parts' above {view}. Name it with parts=folder.");
    }

    static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}
