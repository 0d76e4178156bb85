using System.Text;
using System.Text.RegularExpressions;

namespace Art;

/// <summary>Breaks the lines of a drawing that are too long to read in a diff: one element a line, nested by indentation.
/// All other lines stay as they are.</summary>
static partial class Tidy
{
    public const int Longest = 200;

    const int Step = 2; // indentation of an element's content
    const int InTag = 4; // indentation of a tag that continues on the next line

    public static void Run(Options options)
    {
        foreach (string file in options.Drawings(0))
        {
            string before = File.ReadAllText(file), after = Break(before);
            if (after != before) File.WriteAllText(file, after);
        }
    }

    /// <summary>The numbers of the lines that are too long.</summary>
    public static IEnumerable<int> LongLines(string file) =>
        from line in File.ReadLines(file).Index()
        where line.Item.Length > Longest
        select line.Index + 1;

    public static string Break(string drawing)
    {
        if (!drawing.Split('\n').Any(line => line.Length > Longest)) return drawing;
        var written = new StringBuilder();
        WriteAll(Markup(drawing), written, 0, 0);
        return written.Append('\n').ToString();
    }

    /// <summary>An element, a comment or a text.</summary>
    /// <param name="Space">The white space before it.</param>
    /// <param name="Indent">The indentation of the line in which it begins.</param>
    sealed record Piece(string Space, int Indent, string Tag)
    {
        public List<Piece> Children { get; } = [];
        public string End { get; set; } = "";

        public bool IsComment => Tag.StartsWith("<!--");
        public bool HasWords => Children.Exists(child => child.Tag[0] != '<');
        public bool StartsLine => Space.Contains('\n');
        public string Source => Tag + string.Concat(Children.Select(child => child.Space + child.Source)) + End;
    }

    static List<Piece> Markup(string drawing)
    {
        var open = new Stack<Piece>([new("", 0, "")]);
        string space = "";
        int indent = 0;
        foreach (Match token in Token().Matches(drawing))
        {
            string text = token.Value;
            if (string.IsNullOrWhiteSpace(text)) (space, indent) = (text, text.Contains('\n') ? text.Length - text.LastIndexOf('\n') - 1 : indent);
            else if (text.StartsWith("</"))
            {
                open.Pop().End = space + text;
                space = "";
            }
            else
            {
                var piece = new Piece(space, indent, text);
                open.Peek().Children.Add(piece);
                if (text[0] == '<' && !text.EndsWith("/>") && !piece.IsComment) open.Push(piece);
                space = "";
            }
        }
        return open.Single().Children;
    }

    // Pieces that shared a line stay together if they fit.
    static void WriteAll(List<Piece> pieces, StringBuilder onto, int indent, int shift)
    {
        for (int i = 0, next; i < pieces.Count; i = next)
        {
            for (next = i + 1; next < pieces.Count && !pieces[next].StartsLine;) next++;
            var row = pieces[i..next];
            int start = pieces[i].StartsLine && shift >= 0 ? pieces[i].Indent + shift : indent;
            if (onto.Length > 0) onto.Append('\n', Math.Max(1, pieces[i].Space.Count(c => c == '\n')));
            string source = string.Concat(row.Select((piece, k) => k == 0 ? piece.Source : piece.Space + piece.Source));
            string asWritten = Moved(source, start, start - pieces[i].Indent);
            if (Fits(asWritten))
            {
                onto.Append(asWritten);
                continue;
            }
            if (row[^1].IsComment) row = [row[^1], .. row[..^1]]; // it describes the whole row
            for (int k = 0; k < row.Count; k++)
            {
                if (k > 0) onto.Append('\n');
                Write(row[k], onto, start);
            }
        }
    }

    static void Write(Piece piece, StringBuilder onto, int indent)
    {
        string asWritten = Moved(piece.Source, indent, indent - piece.Indent);
        if (Fits(asWritten)) onto.Append(asWritten);
        else if (piece.IsComment) onto.Append(Wrapped(BeforeWord().Split(piece.Tag), indent, "<!-- ".Length));
        else if (piece.Tag[0] != '<') onto.Append(' ', indent).Append(piece.Tag);
        else
        {
            string tag = new string(' ', indent) + piece.Tag;
            if (!Fits(tag))
            {
                int afterName = piece.Tag.IndexOfAny([' ', '\n']) + 1;
                tag = Wrapped(Words(piece.Tag, Longest - indent - Math.Max(InTag, afterName)), indent, InTag);
            }
            onto.Append(tag);
            if (piece.HasWords) onto.Append(string.Concat(piece.Children.Select(child => child.Space + child.Source))).Append(piece.End);
            else if (piece.Children.Count > 0)
            {
                var first = piece.Children[0];
                int inside = first.StartsLine ? Math.Max(0, first.Indent + indent - piece.Indent) : indent + Step;
                WriteAll(piece.Children, onto, inside, indent - piece.Indent);
                onto.Append('\n').Append(' ', indent).Append(piece.End.Trim());
            }
            else onto.Append(piece.End);
        }
    }

    static bool Fits(string text) => text.Split('\n').All(line => line.Length <= Longest);

    // The first line gets this indentation, and the others move with it.
    static string Moved(string text, int indent, int shift)
    {
        string[] lines = text.Split('\n');
        for (int i = 1; i < lines.Length; i++)
            if (lines[i].TrimStart(' ') is { Length: > 0 } rest) lines[i] = new string(' ', Math.Max(0, lines[i].Length - rest.Length + shift)) + rest;
        return new string(' ', indent) + string.Join('\n', lines);
    }

    static string Wrapped(IEnumerable<string> words, int indent, int hanging)
    {
        var text = new StringBuilder().Append(' ', indent);
        int start = 0;
        foreach (string word in words)
        {
            if (text.Length - start > indent + hanging && text.Length - start + word.Length + 1 > Longest)
            {
                text.Append('\n');
                start = text.Length;
                text.Append(' ', indent + hanging);
            }
            else if (text.Length - start > indent) text.Append(' ');
            text.Append(word);
        }
        return text.ToString();
    }

    // Splits a tag at its attributes. An attribute that is too long for a line breaks where a space changes nothing.
    static IEnumerable<string> Words(string tag, int room)
    {
        foreach (Match word in Attribute().Matches(tag))
        {
            string rest = LineEnd().Replace(word.Value.Trim(), " ");
            while (rest.Length > room)
            {
                int end = LastBreak(BetweenLines(), rest, room) ?? LastBreak(BetweenNumbers(), rest, room) ?? rest.Length;
                yield return rest[..end].TrimEnd();
                rest = rest[end..].TrimStart();
            }
            if (rest != "") yield return rest;
        }
    }

    static int? LastBreak(Regex where, string text, int room) =>
        where.Matches(text).Select(match => (int?)match.Index).LastOrDefault(at => at > room / 3 && at <= room);

    [GeneratedRegex("""<!--.*?-->|<(?:[^<>"']|"[^"]*"|'[^']*')*>|\s+(?=<|$)|[^<]+""", RegexOptions.Singleline)]
    private static partial Regex Token();

    // Its end stays with the last word of a comment.
    [GeneratedRegex(" +(?! *-->)")]
    private static partial Regex BeforeWord();

    [GeneratedRegex("""[^\s"'=]+="[^"]*"(?:\s*/?>)?|[^\s"'=]+='[^']*'(?:\s*/?>)?|[^\s"'=]+""")]
    private static partial Regex Attribute();

    [GeneratedRegex(@"\s*\n\s*")]
    private static partial Regex LineEnd();

    // Before a command of path data, before the next value of a clip, and between the texts of an expression.
    [GeneratedRegex("""(?<=[\d\s}Zz])(?=[MLHVCSQTAZmlhvcsqtaz][-.\d\s{])(?![^{']*\})|(?<=; ?)(?=[-.\d{#])|(?<=',)""")]
    private static partial Regex BetweenLines();

    [GeneratedRegex("""(?<=[\d})][ ,]|,)(?=[-.\d{(a-z])""")]
    private static partial Regex BetweenNumbers();
}
