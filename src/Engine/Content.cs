using Art;

namespace Engine;

/// <summary>Where the game's files lie: drawings, parts and texts, read from the folder that holds <c>content</c>.</summary>
public static class Content
{
    /// <summary>The next folder above the program with a folder "content": in a checkout its top, in a release the program's own.</summary>
    public static string Root { get; } = FindRoot(AppContext.BaseDirectory);

    /// <summary>The parts that all drawings are written with. They are read once.</summary>
    public static PartLibrary Parts { get; } = new(Path.Combine(Root, "content", "parts"));

    public static string File(string path) => Path.Combine(Root, path);

    static string FindRoot(string start)
    {
        for (var folder = start; folder != null; folder = Path.GetDirectoryName(folder))
            if (Directory.Exists(Path.Combine(folder, "content", "parts"))) return folder;
        throw new DirectoryNotFoundException($"There is no folder 'content' with the game's drawings in {start} or above it.");
    }
}
