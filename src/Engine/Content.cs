using Art;

namespace Engine;

/// <summary>Finds the game's files: drawings, parts and texts, in the folder that holds <c>content</c>.</summary>
public static class Content
{
    /// <summary>The nearest folder, from the program's own upwards, that holds a folder "content":
    /// the top of a checkout, or the program's own folder in a release.</summary>
    public static string Root { get; } = FindRoot(AppContext.BaseDirectory);

    /// <summary>The parts that all drawings are composed of. They are read once.</summary>
    public static PartLibrary Parts { get; private set; } = ReadParts();

    public static string File(string path) => Path.Combine(Root, path);

    /// <summary>Reads the parts again after one of their files has changed. If that file has a mistake, the old parts stay.</summary>
    /// <exception cref="ArtException">A file of parts has a mistake.</exception>
    public static void ReadPartsAnew()
    {
        var fresh = ReadParts();
        fresh.Load();
        Parts = fresh;
    }

    static PartLibrary ReadParts() => new(File(Path.Combine("content", "parts")));

    static string FindRoot(string start)
    {
        for (var folder = start; folder != null; folder = Path.GetDirectoryName(folder))
            if (Directory.Exists(Path.Combine(folder, "content", "parts"))) return folder;
        throw new DirectoryNotFoundException($"There is no folder 'content' with the game's drawings in {start} or above it.");
    }
}
