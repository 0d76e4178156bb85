using System.Text.RegularExpressions;

namespace Art.Tests;

public partial class GuideTests
{
    // | `archhall` (`vx="470"`) | castle | 80-225, 720-1200 @ 470 |
    static IEnumerable<TestCaseData> Layouts => File.ReadLines(Path.Combine(Samples.Folder, "..", "docs", "art-guide.md"))
        .SkipWhile(line => line != "### Layouts").TakeWhile(line => line != "### Items").Where(line => line.StartsWith("| `"))
        .Select(line => line.Split('|', StringSplitOptions.TrimEntries)).Select(cells => new TestCaseData(cells[1], cells[3]).SetArgDisplayNames(cells[1]));

    [TestCaseSource(nameof(Layouts))]
    public void The_table_of_layouts_is_true(string layout, string places)
    {
        string parts = string.Concat(PartName().Matches(layout.Split('(')[0]).Select(name => $"<{name.Groups[1]}/>"));
        var view = new MemoryStream(System.Text.Encoding.UTF8.GetBytes($"<svg {EyePoint().Match(layout)}>{parts}</svg>"));
        Assert.That(places, Is.EqualTo(FreePlace.Write(FreePlace.In(new Drawing(Samples.Parts, Markup.Read(view, "test.svg")).Root))));
    }

    [GeneratedRegex("`(\\w+)`")]
    private static partial Regex PartName();

    [GeneratedRegex("vx=\"\\d+\"")]
    private static partial Regex EyePoint();
}
