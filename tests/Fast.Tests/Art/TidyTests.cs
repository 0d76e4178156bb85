namespace Art.Tests;

public class TidyTests
{
    static readonly string Stones = string.Concat(Enumerable.Range(0, 40).Select(i => $"M{i * 30} {i % 7 * 9}l20 4-3 15a9 9 0 0 1 -14 2Z"));

    static readonly TestCaseData[] LongLines =
    [
        new TestCaseData($"  <g id='wall' transform='translate(20,300)'><path d=\"{Stones}\" fill='{{wood}}'/><rep n='3'><circle cx='{{i*90}}' r='20' fill='{{accent}}'/></rep></g> <!-- stones -->").SetArgDisplayNames("a figure"),
        new TestCaseData($"<rep n='2'><path d=\"{{at(i,'{Stones}','{Stones}')}}\" transform='translate({{at(i,{string.Join(',', Enumerable.Range(100, 60))})}},300)' fill='{{metal}}'/></rep>").SetArgDisplayNames("expressions"),
        new TestCaseData($"<g><g>\n      <rect width='90' height='90'/>\n\n<rect x='200' width='90' height='90'/></g><path d=\"{Stones}\"/></g>").SetArgDisplayNames("lines between"),
    ];

    [TestCaseSource(nameof(LongLines))]
    public void Broken_lines_draw_the_same_picture(string content)
    {
        string drawing = $"<svg width='1280' height='720' palette='elmaq'>\n{content}\n</svg>\n", broken = Tidy.Break(drawing);
        Assert.That(broken.Split('\n'), Has.All.Length.LessThanOrEqualTo(Tidy.Longest));
        Assert.That(Tidy.Break(broken), Is.EqualTo(broken));
        Assert.That(PixelsOf(broken), Is.EqualTo(PixelsOf(drawing)).And.Some.Not.Zero);
    }

    [Test]
    public void Readable_lines_and_texts_stay_as_they_are()
    {
        string words = $"<text x='4'>{new string('w', 220)} <g/> end</text>", drawing = $"<svg>\n\n   <a/><b>\n <c/></b>  <!-- two -->\n{words}\n</svg>\n";
        Assert.That(Tidy.Break(drawing), Is.EqualTo(drawing));
    }

    [Test]
    public void The_end_of_a_comment_stays_with_its_last_word()
    {
        string words = string.Concat(Enumerable.Repeat("word ", 39)); // the end alone would be too long for the line
        Assert.That(Tidy.Break($"<svg>\n<!-- {words}-->\n</svg>\n").Split('\n'), Has.Some.EndsWith("     word -->"));
    }

    static byte[] PixelsOf(string drawing) =>
        Samples.PixelsOf(new Stage(new ViewReader(Samples.Parts).Read(new MemoryStream(System.Text.Encoding.UTF8.GetBytes(drawing)), "test.svg"), .5f));
}
