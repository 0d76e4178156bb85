using System.Text.RegularExpressions;

namespace Latchlight;

/// <summary>Files that the game keeps beside its saves.</summary>
static partial class LocalFiles
{
    /// <summary>Null if nothing is kept.</summary>
    /// <exception cref="ArgumentException">Names may come from elsewhere: only plain ones lead to a file.</exception>
    public static string? PathOf(string name)
    {
        if (!IsPlain(name)) throw new ArgumentException($"'{name}' is no plain name.");
        return Preferences.instance.Folder is { } folder ? Path.Combine(folder, "files", name) : null;
    }

    /// <summary>Letters, digits, dots and dashes, and no way out of the folder.</summary>
    public static bool IsPlain(string? name) => name != null && Plain().IsMatch(name);

    /// <summary>Whole or not at all.</summary>
    public static void Write(string path, byte[] content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path + ".new", content);
        File.Move(path + ".new", path, overwrite: true);
    }

    [GeneratedRegex(@"^[A-Za-z0-9_-]+(\.[A-Za-z0-9_-]+)*\z")]
    private static partial Regex Plain();
}
