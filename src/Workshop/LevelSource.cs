namespace Latchlight.Workshop;

/// <summary>The text of a level's classes, to say where a mistake is.</summary>
sealed class LevelSource
{
    readonly string[] lines;

    public LevelSource(LevelFolder folder)
    {
        string path = Path.Combine(folder.Drawings.Folder, folder.Scene + ".cs");
        lines = System.IO.File.Exists(path) ? System.IO.File.ReadAllLines(path) : []; // the classes of a test's level stand in the test
        File = Path.GetRelativePath(Content.Root, path);
    }

    public string File { get; }

    /// <summary>The first line in a class with a word, or the class itself.</summary>
    public string PlaceOf(string type, string word)
    {
        int start = Array.FindIndex(lines, line => line.Contains($"class {type} "));
        if (start < 0) return File;
        int end = lines[start].EndsWith('}') ? start + 1 : Array.FindIndex(lines, start + 1, line => line == "}");
        int found = Array.FindIndex(lines, start, end - start, line => line.Contains(word));
        return $"{File}({(found < 0 ? start : found) + 1})";
    }

    public bool Explains(int row) => lines.Any(line => line.Contains($"row {row}:"));
}
