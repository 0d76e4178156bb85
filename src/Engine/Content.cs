using Art;

namespace Engine;

/// <summary>Where the game's files lie: drawings, parts and texts, read from the folder that holds <c>content</c>.</summary>
public static class Content
{
    /// <summary>The next folder above the program with a folder "content": in a checkout its top, in a release the program's own.</summary>
    public static string Root { get; } = FindRoot(AppContext.BaseDirectory);

    /// <summary>The parts that all drawings are written with. They are read once.</summary>
    public static PartLibrary Parts { get; private set; } = ReadParts();

    public static string File(string path) => Path.Combine(Root, path);

    /// <summary>One of their files has changed. If it has a mistake, the old parts stay.</summary>
    /// <exception cref="ArtException">It has a mistake.</exception>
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
