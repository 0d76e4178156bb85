using System.Text.RegularExpressions;

namespace Latchlight.Workshop;

/// <summary>The source text of a level's classes. It tells where a mistake is.</summary>
sealed partial class LevelSource
{
    readonly string[] lines;

    public LevelSource(LevelFolder folder)
    {
        string path = Path.Combine(folder.Drawings.Folder, folder.Scene + ".cs");
        lines = System.IO.File.Exists(path) ? System.IO.File.ReadAllLines(path) : []; // the classes of a test level are in the test
        File = Path.GetRelativePath(Content.Root, path);
    }

    public string File { get; }

    /// <summary>The first line in a class that contains a word, or the line of the class itself.</summary>
    public string PlaceOf(string type, string word)
    {
        var (start, end) = LinesOf(type);
        if (start < 0) return File;
        int found = Array.FindIndex(lines, start, end - start, line => line.Contains(word));
        return $"{File}({(found < 0 ? start : found) + 1})";
    }

    /// <summary>All lines in a class that start a row with this number.</summary>
    public string RowsOf(string type, int number)
    {
        var (start, end) = LinesOf(type);
        var found = Enumerable.Range(0, lines.Length).Where(line => line >= start && line < end && NumberedRow().Matches(lines[line]).Any(row => row.Groups[1].Value == $"{number}"));
        return $"{File}({string.Join(", ", found.Select(line => line + 1))})";
    }

    (int Start, int End) LinesOf(string type)
    {
        int start = Array.FindIndex(lines, line => line.Contains($"class {type} "));
        return (start, start < 0 ? start : lines[start].EndsWith('}') ? start + 1 : Array.FindIndex(lines, start + 1, line => line == "}"));
    }

    /// <summary>True if a comment explains what is unusual about a row of the item table: "row 3: …" or "rows 3 4 7: …".</summary>
    public bool Explains(int row) => lines.SelectMany(line => RowComment().Matches(line)).Any(comment => comment.Groups[1].Value.Split(' ').Contains($"{row}"));

    [GeneratedRegex(@"\b(?:Step|Pick|Press|Pull|Use|Win|Host|Solved|FirstSeen|Unveil)\((\d+),")]
    private static partial Regex NumberedRow();

    [GeneratedRegex(@"\brows? ([\d ]+):")]
    private static partial Regex RowComment();
}
