using SkiaSharp;

namespace Art.Tests;

/// <summary>Fonts differ from machine to machine. These tests hold with any font.</summary>
public class LetteringTests
{
    const float Size = 30;

    static SKPath Outline(string text, float fit = 0, float weight = 600) => Lettering.Outline(
        new SvgElement("text", [("fit", fit)], [new SvgElement("", [("words", text)], [], null!)], null!),
        new Style { FontSize = Size, FontWeight = weight, Anchor = "middle" });

    static float Width(string text) => Lettering.Width(text, Size, 600, "en");

    [Test]
    public void Letters_move_together_and_figures_stand_on_the_line()
    {
        Assert.That(Width("AV"), Is.LessThan(Width("A") + Width("V")));
        Assert.That(Outline("0123456789").Bounds.Bottom, Is.EqualTo(Outline("0").Bounds.Bottom).Within(Size / 50));
    }

    [TestCase("Hg Hg Hg Hg", 1.1f, 1)]
    [TestCase("Hg Hg Hg Hg", .85f, 1)]
    [TestCase("Hg Hg Hg Hg", .6f, 2)]
    [TestCase("提示提示提示提示", .6f, 2)]
    [TestCase("HgHgHgHg", .6f, 1)] // nowhere to break
    public void A_text_shrinks_then_breaks_round_the_same_middle(string text, float share, int lines)
    {
        float room = Width(text) * share;
        SKRect alone = Outline(text).Bounds, fitted = Outline(text, room).Bounds;
        Assert.That(fitted.Width, Is.LessThan(room + 1));
        Assert.That(fitted.Height, lines == 1 ? Is.LessThan(alone.Height + 1) : Is.InRange(alone.Height + .7f * Size, alone.Height + 1.2f * Size));
        Assert.That((fitted.MidX, fitted.MidY),
            Is.EqualTo((alone.MidX, alone.MidY)).Using<(float X, float Y)>((a, b) => Math.Abs(a.X - b.X) + Math.Abs(a.Y - b.Y) < Size / 10));
    }

    [TestCase("Ein Licht für jeden neuen Tag", "Ein Licht für|jeden neuen Tag")]
    [TestCase("Одна новая — дверь", "Одна новая —|дверь")]
    [TestCase("Une\u00a0énigme\u00a0? Voilà", "Une\u00a0énigme\u00a0?|Voilà")]
    [TestCase("点亮一盏灯，领取提示", "点亮一盏灯，|领取提示")]
    [TestCase("喜欢Latchlight吗", "喜欢|Latchlight吗")]
    public void Lines_are_about_equally_long_and_begin_with_a_word(string text, string expected)
    {
        var line = new TextLine(text, 600, 0, "en");
        Assert.That(string.Join('|', line.Break(line.Whole.Width * .8f).Select(part => text[part.Start..part.End].Trim(' '))), Is.EqualTo(expected));
    }

    [Test]
    public void A_line_break_makes_a_line()
    {
        // Indented, as in a drawing.
        SKRect one = Outline("Hg Hg").Bounds, two = Outline("\n  Hg Hg\n  Hg Hg\n").Bounds;
        Assert.That((two.Width, two.Height - one.Height),
            Is.EqualTo((one.Width, Size * 4 / 3)).Using<(float, float)>((a, b) => Math.Abs(a.Item1 - b.Item1) + Math.Abs(a.Item2 - b.Item2) < .1f));
        Assert.That(Outline("").Bounds.IsEmpty);
    }

    [TestCase("每天一盏灯……")]
    [TestCase("A light for every day")]
    [TestCase("Rätsel überspringen?")]
    [TestCase("Ещё один огонёк")]
    [TestCase("Résolvez cette énigme !")]
    [TestCase("Não há dicas")]
    [TestCase("¿Empezar de nuevo?")]
    [TestCase("☎ 🙂 ﷺ")] // none of them is in the game's fonts, perhaps in no font at all
    public void Every_language_can_be_drawn_on_every_thread(string text)
    {
        var expected = Outline(text, 200, 900).Bounds;
        Assert.That(expected.Height, Is.GreaterThan(Size / 3));
        Parallel.For(0, 200, i => Assert.That(Outline(text, 200, 900).Bounds, Is.EqualTo(expected)));
    }

    [TestCase("#fff")]
    [TestCase("12.50")]
    [TestCase("M4 0 8")]
    [TestCase("3 4 5")]
    [TestCase("{wood}")]
    [TestCase("url(#sheen)")]
    [TestCase("<b>\"Tom's\" & 'Ann'</b>")]
    public void Words_of_the_game_stay_as_they_are(string words)
    {
        var view = Samples.View("<ui-txt>{label}</ui-txt><ui-txt>{at(0,label)}, {label}</ui-txt><ui-tip t='{label}'/><ui-tip t='{label}0'/>");
        var drawing = new Drawing(Samples.Parts, Markup.Read(view, "test.svg"), new Dictionary<string, object> { ["label"] = words });
        Assert.That(WordsIn(drawing.Root), Is.EqualTo(new[] { words, $"{words}, {words}", words, words + "0" }));

        static IEnumerable<string> WordsIn(SvgElement element) => element.Name == "" ? [element["words"].ToString()!] : element.Children.SelectMany(WordsIn);
    }

    [Test]
    public void Drawings_grow_with_their_text()
    {
        var values = new Dictionary<string, object> { ["label"] = "12.50" };
        var drawing = new Drawing(Samples.Parts, Markup.Read(Samples.View("<rect width='{wide(label,30,600)+86}'/>"), "test.svg"), values);
        Assert.That(drawing.Root.Children[0].Number("width"), Is.EqualTo(Width("12.50") + 86).Within(.01));
    }

    [Test]
    public void Chinese_is_drawn_as_in_China_unless_the_drawing_says_otherwise()
    {
        Assume.That(SKFontManager.Default.MatchFamily("Noto Serif CJK SC"), Is.Not.Null, "Other fonts may have only one form.");
        byte[] Pixels(string svg, object? lang = null)
        {
            var values = lang == null ? null : new Dictionary<string, object> { ["lang"] = lang };
            string drawing = $"<svg width='80' height='60' {svg}><ui-txt x='40' y='40'>直</ui-txt></svg>";
            using var stream = new MemoryStream(System.Text.Encoding.UTF8.GetBytes(drawing));
            return Samples.PixelsOf(new Stage(new ViewReader(Samples.Parts, values).Read(stream, "test.svg")));
        }
        byte[] chinese = Pixels(""), japanese = Pixels("lang='ja'");
        Assert.That(japanese, Is.Not.EqualTo(chinese));
        Assert.That(Pixels("", "ja"), Is.EqualTo(japanese));
        Assert.That(Pixels("", "de"), Is.EqualTo(chinese));
    }
}
