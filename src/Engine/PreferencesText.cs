using System.Globalization;
using System.Text;

namespace Engine;

/// <summary>
/// The preferences as a text that people can read and repair: "name = value" on each line, sorted by name.
/// Characters that a line can't hold are written with a backslash: \n is a line break, \\ a backslash, \u0009 any other character by its number.
/// </summary>
static class PreferencesText
{
    const string Start = "# What Latchlight remembers. Close the game before you change a line.";

    /// <summary>A file that was cut off lacks this line.</summary>
    const string End = "# The end. Without this line the file counts as damaged.";

    public static SortedDictionary<string, string> Empty() => new(StringComparer.Ordinal);

    public static string Write(SortedDictionary<string, string> entries)
    {
        var text = new StringBuilder(Start).Append('\n');
        foreach (var (key, value) in entries)
        {
            Escape(text, key, "=#");
            text.Append(" = ");
            Escape(text, value, "");
            text.Append('\n');
        }
        return text.Append(End).Append('\n').ToString();
    }

    /// <exception cref="FormatException">The text is damaged.</exception>
    public static SortedDictionary<string, string> Read(string text)
    {
        if (text.Contains('\0')) throw new FormatException("a part of it was never written"); // the power failed before the disk had written it
        var entries = Empty();
        bool whole = false;
        foreach (var (i, raw) in text.Split('\n').Index())
        {
            string line = raw.TrimEnd('\r');
            whole |= line == End;
            if (line == "" || line[0] == '#') continue;
            int equals = line.IndexOf('=');
            if (equals < 0) throw new FormatException($"line {i + 1} has no \"=\"");
            string key = line[..equals], value = line[(equals + 1)..];
            if (key.EndsWith(' ')) key = key[..^1];
            if (value.StartsWith(' ')) value = value[1..];
            entries[Unescape(key, i + 1)] = Unescape(value, i + 1);
        }
        return whole ? entries : throw new FormatException($"the line \"{End}\" is missing");
    }

    static void Escape(StringBuilder to, string text, string special)
    {
        for (int i = 0; i < text.Length; i++)
        {
            char c = text[i];
            if (c == '\n') to.Append("\\n");
            else if (c == '\\') to.Append("\\\\");
            else if (char.IsSurrogatePair(text, i)) to.Append(c).Append(text[++i]);
            else if (char.IsControl(c) || char.IsSurrogate(c) || special.Contains(c)) to.Append($"\\u{(int)c:x4}");
            else to.Append(c);
        }
    }

    static string Unescape(string text, int line)
    {
        if (!text.Contains('\\')) return text;
        var plain = new StringBuilder();
        for (int i = 0; i < text.Length; i++)
        {
            if (text[i] != '\\') plain.Append(text[i]);
            else if (text.AsSpan(i) is ['\\', 'n', ..]) { plain.Append('\n'); i++; }
            else if (text.AsSpan(i) is ['\\', '\\', ..]) { plain.Append('\\'); i++; }
            else if (text.AsSpan(i) is ['\\', 'u', _, _, _, _, ..]
                && ushort.TryParse(text.AsSpan(i + 2, 4), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out ushort code))
            {
                plain.Append((char)code);
                i += 5;
            }
            else throw new FormatException($"line {line} has a single \"\\\"; write \"\\\\\"");
        }
        return plain.ToString();
    }
}
