using System.Text.RegularExpressions;

namespace Latchlight.Workshop;

/// <summary>The source text of a level's classes, without its comments. It tells where a mistake is.</summary>
sealed partial class LevelSource
{
    readonly string[] lines;

    public LevelSource(LevelFolder folder)
    {
        string path = Path.Combine(folder.Drawings.Folder, folder.Scene + ".cs");
        bool exists = System.IO.File.Exists(path); // the classes of a test level are in the test
        lines = exists ? [.. System.IO.File.ReadLines(path).Select(line => Comment().Replace(line, ""))] : [];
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

    /// <summary>All lines in a class that start a row with this number or its name, or the line of the class itself.</summary>
    public string RowsOf(string type, int number)
    {
        var (start, end) = LinesOf(type);
        if (start < 0) return File;
        var constants = lines[start..end].Where(line => line.Contains("const int ")).SelectMany(line => Regex.Matches(line, $@"(\w+) = {number}\b"));
        List<string> names = [$"{number}", .. constants.Select(constant => constant.Groups[1].Value)];
        var found = Enumerable.Range(start, end - start).Where(line => NumberedRow().Matches(lines[line]).Any(row => names.Contains(row.Groups[1].Value)));
        return $"{File}({string.Join(", ", found.DefaultIfEmpty(start).Select(line => line + 1))})";
    }

    /// <summary>The steps of its own that a class asks for by their numbers.</summary>
    public IEnumerable<int> StepsAskedBy(string type)
    {
        var (start, end) = LinesOf(type);
        if (start < 0) return [];
        var asked = lines[start..end].SelectMany(line => OwnDid().Matches(line));
        return asked.SelectMany(did => did.Groups[1].Value.Split(", ")).Select(int.Parse);
    }

    /// <summary>The conditions in a class that change something themselves, such as a counter.</summary>
    public IEnumerable<string> ChangingIfs(string type)
    {
        var (start, end) = LinesOf(type);
        return start < 0 ? [] : lines[start..end].SelectMany(line => ChangingIf().Matches(line)).Select(found => found.Value);
    }

    /// <summary>True if plain code in a class decides what hints show for this step of the walkthrough.</summary>
    public bool SetsHint(string type, int step) => Says(type, $@"HintAt\({step}, ");

    bool Says(string type, string pattern) => LinesOf(type) is { Start: >= 0 } own && lines[own.Start..own.End].Any(line => Regex.IsMatch(line, pattern));

    (int Start, int End) LinesOf(string type)
    {
        int start = Array.FindIndex(lines, line => Regex.IsMatch(line, $@"\bclass {type}\b"));
        return (start, lines.ElementAtOrDefault(start + 1) == "{" ? Array.IndexOf(lines, "}", start) : start + 1);
    }

    /// <summary>True if plain code in a class runs rows of its own. The checks can't read those.</summary>
    public bool RunsRows(string type) => Says(type, @"(?<![.\w])Run\(");

    [GeneratedRegex(@"\b(?:Step|OldStep|Pick|Press|Pull|Use|Win|Host|Solved|FirstSeen|Unveil)\((\w+)[,)]")]
    private static partial Regex NumberedRow();

    [GeneratedRegex(@"(?<![.\w])Did\((\d+(?:, \d+)*)\)")]
    private static partial Regex OwnDid();

    [GeneratedRegex(@"\bIf\(\(\) => ([^,]|(?<=\([^()]*),)*?(\+\+|--|[^=!<>]=(?![=>]))")] // up to the first comma that isn't in brackets
    private static partial Regex ChangingIf();

    [GeneratedRegex(@"(^|\s)//.*")]
    private static partial Regex Comment();
}
