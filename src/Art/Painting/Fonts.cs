using System.Collections.Concurrent;
using System.Text;
using SkiaSharp;

namespace Art;

/// <summary>Finds a face for each letter: in the game's own two families, otherwise in any font of the system that has it.</summary>
static class Fonts
{
    const string Own = "Vollkorn", Chinese = "Noto Serif CJK SC";
    const string Any = "serif", OnWindowsAndMac = "Georgia"; // only Linux knows "serif"
    static readonly Rune common = new('a');

    readonly record struct FontStyle(int Weight, SKFontStyleSlant Slant)
    {
        public static implicit operator SKFontStyle(FontStyle style) => new(style.Weight, (int)SKFontStyleWidth.Normal, style.Slant);
    }

    static readonly ConcurrentDictionary<(Rune Letter, int Weight, bool IsChinese), Face> letters = new();
    static readonly ConcurrentDictionary<(string Family, FontStyle Style), Face?> families = new();
    static readonly ConcurrentDictionary<SKTypeface, Face> faces = new();

    /// <param name="weight">From 400 to 900. The heaviest is for headings, which are slanted.</param>
    /// <param name="isChinese">True between Chinese letters. All fonts have quotes and dots, but they are wider there.</param>
    public static Face For(Rune letter, int weight, bool isChinese) =>
        letters.GetOrAdd((letter, weight, isChinese), key => Find(key.Letter, key.Weight, key.IsChinese));

    static Face Find(Rune letter, int weight, bool isChinese)
    {
        var style = new FontStyle(weight, weight > 800 && !isChinese ? SKFontStyleSlant.Italic : SKFontStyleSlant.Upright);
        return Candidates().FirstOrDefault(face => face?.Has(letter) == true)
            ?? (letter != common ? For(common, weight, isChinese) // a font without the letter draws a box
                : throw new Mistake("this system has no fonts. Install one, such as Vollkorn."));

        // One after the other, because looking for a font takes a while.
        IEnumerable<Face?> Candidates()
        {
            foreach (string name in (string[])(isChinese ? [Chinese, Any] : [Own, Chinese, Any, OnWindowsAndMac])) yield return Of(name);
            // Without the language, the system would choose the Japanese forms.
            yield return FaceOf(SKFontManager.Default.MatchCharacter(Any, style, isChinese ? ["zh-CN"] : null, letter.Value));
            foreach (string name in SKFontManager.Default.FontFamilies) yield return Of(name); // some systems propose none
        }

        Face? Of(string family) => families.GetOrAdd((family, style), Match);
    }

    static Face? Match((string Family, FontStyle Style) wanted) => FaceOf(SKFontManager.Default.MatchFamily(wanted.Family, wanted.Style));

    static Face? FaceOf(SKTypeface? typeface) => typeface == null ? null : faces.GetOrAdd(typeface, face => new Face(face));
}
