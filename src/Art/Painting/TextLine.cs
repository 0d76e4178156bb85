using System.Globalization;
using System.Text;
using SkiaSharp;

namespace Art;

/// <summary>A line of text with its letters in place, at size 1. It can be broken into several.</summary>
sealed class TextLine
{
    // Characters that must not begin a line, and characters that must not end one.
    const string Closing = ",.!?:;)»”’…–—，。、！？：；）》」』】％", Opening = "(«“‘„¿¡（《「『【0123456789";

    // Characters that every font has, but that are as wide as a letter in Chinese ones.
    const string SharedSigns = "“”‘’…—·";

    const float ForeignGap = .1f; // between a Chinese word and a foreign one

    readonly record struct Letter(Face Face, uint Glyph, int At, float X, float Y);

    readonly string text;
    readonly float spacing;
    readonly List<Letter> letters = [];
    readonly float[] edges; // where each character begins, and the end

    /// <param name="spacing">The extra space between two letters.</param>
    public TextLine(string text, float weight, float spacing, string language)
    {
        (this.text, this.spacing, edges) = (text, spacing, new float[text.Length + 1]);
        bool isChinese = text.Any(IsChinese);
        Face? face = null;
        Rune last = default;
        int start = 0, at = 0;
        foreach (var rune in text.EnumerateRunes())
        {
            // Spaces and accents go with the letter before them.
            bool joins = face != null && (Rune.IsWhiteSpace(rune) || Rune.GetUnicodeCategory(rune) is UnicodeCategory.NonSpacingMark or UnicodeCategory.Format);
            var next = joins ? face! : Fonts.For(rune, (int)weight, IsChinese(rune) || isChinese && SharedSigns.Contains(rune.ToString()));
            if (face != next && at > 0)
            {
                Set(face!, start, at, language);
                if (Rune.IsLetterOrDigit(last) && Rune.IsLetterOrDigit(rune) && IsChinese(last) != IsChinese(rune)) edges[at] += ForeignGap;
                start = at;
            }
            (face, last) = (next, rune);
            at += rune.Utf16SequenceLength;
        }
        if (face != null) Set(face, start, at, language);
    }

    void Set(Face face, int start, int end, string language)
    {
        using var shaped = face.Shape(text, start, end - start, language, spacing != 0);
        var glyphs = shaped.GetGlyphInfoSpan();
        var places = shaped.GetGlyphPositionSpan();
        float x = edges[start];
        int at = start;
        for (int i = 0; i < glyphs.Length; i++)
        {
            int next = (int)glyphs[i].Cluster;
            if (next != at) x += spacing;
            while (at < next) edges[++at] = x;
            letters.Add(new(face, glyphs[i].Codepoint, at, x + places[i].XOffset / face.Unit, -places[i].YOffset / face.Unit));
            x += places[i].XAdvance / face.Unit;
        }
        while (at < end) edges[++at] = x + spacing;
    }

    public Segment Whole => new(this, 0, text.Length);

    /// <summary>Breaks the text into as few segments as possible. None is wider than the room, and all are about equally wide.</summary>
    public List<Segment> Break(float room)
    {
        var segments = Fill(room);
        float least = 0;
        for (int i = 0; i < 10 && segments.Count > 1; i++)
        {
            float narrower = (least + room) / 2;
            var tried = Fill(narrower);
            if (tried.Count > segments.Count) least = narrower;
            else (segments, room) = (tried, narrower);
        }
        return segments;
    }

    List<Segment> Fill(float room)
    {
        var segments = new List<Segment>();
        var segment = new Segment(this, 0, 0);
        for (int end = 1; end <= text.Length; end++)
        {
            if (!CanEnd(end)) continue;
            var longer = segment with { End = end };
            if (segment.End > segment.Start && longer.Width > room)
            {
                segments.Add(segment);
                longer = new(this, segment.End, end);
            }
            segment = longer;
        }
        segments.Add(segment);
        return segments;
    }

    bool CanEnd(int end)
    {
        if (end == text.Length) return true;
        char last = text[end - 1], next = text[end];
        return !Closing.Contains(next) && next != ' ' && (last == ' ' || (IsChinese(last) || IsChinese(next)) && !Opening.Contains(last));
    }

    // Includes the punctuation that only Chinese has.
    static bool IsChinese(Rune letter) =>
        letter.Value is >= 0x2E80 and < 0xA000 or >= 0xF900 and < 0xFB00 or >= 0xFF00 and < 0xFFF0 or >= 0x20000 and < 0x32000;
    static bool IsChinese(char letter) => char.IsSurrogate(letter) ? false : IsChinese(new Rune(letter));

    /// <summary>The text of one line.</summary>
    public readonly record struct Segment(TextLine Line, int Start, int End)
    {
        public float Width
        {
            get
            {
                int end = End;
                while (end > Start && Line.text[end - 1] == ' ') end--;
                return end == Start ? 0 : Line.edges[end] - Line.edges[Start] - Line.spacing;
            }
        }

        /// <param name="x">Where the line begins.</param>
        public void Draw(SKPathBuilder path, float x, float y, float size)
        {
            foreach (var letter in Line.letters)
            {
                if (letter.At < Start || letter.At >= End) continue;
                float scale = size / letter.Face.Unit;
                var place = SKMatrix.CreateScaleTranslation(scale, scale, x + (letter.X - Line.edges[Start]) * size, y + letter.Y * size);
                path.AddPath(letter.Face.Outline(letter.Glyph), in place, SKPathAddMode.Append);
            }
        }
    }
}
