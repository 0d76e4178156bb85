using System.Text.RegularExpressions;

namespace Latchlight.Tests;

/// <summary>The tables of texts, as translators leave them.</summary>
public class TextTests
{
    static IEnumerable<string> Files(string folder, string kind) => Directory.EnumerateFiles(Content.File(folder), kind, SearchOption.AllDirectories);

    [Test]
    public void Each_row_of_a_table_has_a_text_for_each_language()
    {
        var gaps = from file in Files("content/texts", "*.tsv").Concat(Files("src/Chapters", "*.tsv"))
                   let rows = File.ReadAllLines(file)
                   from row in rows.Index()
                   let cells = row.Item.Split('\t')
                   where cells.Length != rows[0].Split('\t').Length || cells.Any(string.IsNullOrWhiteSpace)
                   select $"{file}({row.Index + 1})";
        Assert.That(gaps, Is.Empty);
    }

    [Test]
    public void Each_phrase_that_the_game_asks_for_is_in_the_tables()
    {
        var wanted = Files("src", "*.cs").SelectMany(file => Regex.Matches(File.ReadAllText(file), @"\bPhrase\(""([^""]+)""\)"))
            .Select(call => call.Groups[1].Value);
        Assert.That(wanted, Is.Not.Empty.And.SubsetOf(QVLocalization.Read("phrases", "English").Keys.Concat(QVLocalization.Read("chapters", "English").Keys)));
    }
}
