using System.Text.RegularExpressions;

namespace Latchlight;

/// <summary>Files that the game keeps next to its saves.</summary>
static partial class LocalFiles
{
    /// <summary>The path of a file, or null if this game saves nothing.</summary>
    /// <exception cref="ArgumentException">The name isn't plain. Names may come from outside, and only plain ones are safe.</exception>
    public static string? PathOf(string name)
    {
        if (!IsPlain(name)) throw new ArgumentException($"'{name}' isn't a plain file name.");
        return Preferences.instance.Folder is { } folder ? Path.Combine(folder, "files", name) : null;
    }

    /// <summary>True if a name consists of letters, digits, dashes and single dots. Such a name can't lead out of the folder.</summary>
    public static bool IsPlain(string? name) => name != null && Plain().IsMatch(name);

    /// <summary>Writes the whole file or nothing.</summary>
    public static void Write(string path, byte[] content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path + ".new", content);
        File.Move(path + ".new", path, overwrite: true);
    }

    [GeneratedRegex(@"^[A-Za-z0-9_-]+(\.[A-Za-z0-9_-]+)*\z")]
    private static partial Regex Plain();
}
