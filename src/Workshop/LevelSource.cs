using System.Text.RegularExpressions;

namespace Latchlight.Workshop;

/// <summary>The text of a level's classes, to say where a mistake is.</summary>
sealed partial class LevelSource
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

    /// <summary>A comment says what is unusual about a row of the item table: "row 3: …" or "rows 3 4 7: …".</summary>
    public bool Explains(int row) => lines.SelectMany(line => RowComment().Matches(line)).Any(comment => comment.Groups[1].Value.Split(' ').Contains($"{row}"));

    [GeneratedRegex(@"\brows? ([\d ]+):")]
    private static partial Regex RowComment();
}
