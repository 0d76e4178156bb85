using System.Collections.Concurrent;
using System.Text;
using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;
using Buffer = HarfBuzzSharp.Buffer;

namespace Art;

/// <summary>One weight of a font. It shapes words and keeps the outlines of its letters. Several threads may use it.</summary>
sealed class Face
{
    // Old-style figures look like letters: the 1 looks like an I.
    static readonly Feature[] Features = [Feature.Parse("lnum")], Spaced = [Feature.Parse("lnum"), Feature.Parse("-liga"), Feature.Parse("-clig")];

    readonly SKFont font;
    readonly Font shaper;
    readonly ConcurrentDictionary<uint, SKPath> outlines = new();

    public Face(SKTypeface typeface)
    {
        font = new SKFont(typeface, typeface.UnitsPerEm) { Hinting = SKFontHinting.None };
        using var file = typeface.OpenStream(out int index).ToHarfBuzzBlob(); // closes the stream when it is done
        using var face = new HarfBuzzSharp.Face(file, index & 0xffff); // the upper bits are the number of a weight
        shaper = new Font(face);
        shaper.SetFunctionsOpenType();
        shaper.SetVariations(Array.ConvertAll(typeface.VariationDesignPosition, axis => new Variation { Tag = axis.Axis, Value = axis.Value }));
    }

    /// <summary>The font size at which outlines and shapes are measured.</summary>
    public float Unit => font.Size;

    public bool Has(Rune letter) => shaper.TryGetNominalGlyph(letter.Value, out _);

    /// <param name="isSpaced">True if the letters are spaced, so that none are joined.</param>
    public Buffer Shape(string text, int start, int length, string language, bool isSpaced)
    {
        var buffer = new Buffer { Direction = Direction.LeftToRight, Language = new Language(language) };
        buffer.AddUtf16(text, start, length);
        buffer.GuessSegmentProperties();
        shaper.Shape(buffer, isSpaced ? Spaced : Features);
        return buffer;
    }

    public SKPath Outline(uint glyph) => outlines.GetOrAdd(glyph, glyph =>
    {
        var outline = font.GetGlyphPath((ushort)glyph) ?? new SKPath();
        _ = outline.Bounds; // Skia computes them at the first call, which several threads must not do at once
        return outline;
    });
}
