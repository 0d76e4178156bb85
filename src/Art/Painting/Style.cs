using SkiaSharp;

namespace Art;

/// <summary>What an element passes on to its children: colours, strokes, letters.</summary>
record struct Style()
{
    public Value Fill = new Colour(0, 0, 0);
    public Value Stroke = "none";
    public float FillOpacity = 1, StrokeOpacity = 1, StrokeWidth = 1, DashOffset;
    public float[]? Dashes;
    public SKStrokeCap Cap;
    public SKStrokeJoin Join;
    public bool EvenOdd;

    public float FontSize = 16, FontWeight = 400, LetterSpacing;
    public string Anchor = "start", Language = "";

    /// <summary>The style inside an element with these attributes.</summary>
    public readonly Style With(SvgElement element)
    {
        var style = this;
        foreach (var (name, value) in element.Attributes)
            switch (name)
            {
                case "fill": style.Fill = value; break;
                case "stroke": style.Stroke = value; break;
                case "fill-opacity": style.FillOpacity = (float)value.Number; break;
                case "stroke-opacity": style.StrokeOpacity = (float)value.Number; break;
                case "stroke-width": style.StrokeWidth = (float)value.Number; break;
                case "stroke-dashoffset": style.DashOffset = (float)value.Number; break;
                case "stroke-dasharray": style.Dashes = ReadDashes(value.ToString()); break;
                case "stroke-linecap": style.Cap = value.Text switch { "round" => SKStrokeCap.Round, "square" => SKStrokeCap.Square, _ => SKStrokeCap.Butt }; break;
                case "stroke-linejoin": style.Join = value.Text switch { "round" => SKStrokeJoin.Round, "bevel" => SKStrokeJoin.Bevel, _ => SKStrokeJoin.Miter }; break;
                case "fill-rule": style.EvenOdd = value.Text == "evenodd"; break;
                case "font-size": style.FontSize = (float)value.Number; break;
                case "font-weight": style.FontWeight = (float)value.Number; break;
                case "letter-spacing": style.LetterSpacing = (float)value.Number; break;
                case "text-anchor": style.Anchor = value.ToString(); break;
                case "lang": style.Language = value.ToString(); break;
            }
        return style;
    }

    static float[]? ReadDashes(string text)
    {
        if (text == "none") return null;
        var dashes = SvgNumbers.Read(text);
        return dashes.Length % 2 == 0 ? dashes : [.. dashes, .. dashes];
    }
}
